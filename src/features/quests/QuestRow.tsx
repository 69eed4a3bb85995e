/*
 * Lays out one quest of the list as a row with its destination, texts, rewards and at most one
 * button. It neither claims nor travels itself but calls back to its owner for both.
 */
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { GPSType } from '@/protocol';
import { Button, Column, Label, Row, Scroll, Slot, Tag } from '@/ui';
import { DestinationIcon } from '@/widgets/DestinationIcon';
import { ItemCell } from '@/widgets/items/ItemCell';
import type { ListedQuest } from './questOrder';
import { rewardCells } from './rewardCells';

const CELL_SIZE = 88;

interface QuestRowProps {
  quest: ListedQuest;
  recommended: boolean;
  onClaim(): void;
  onGo(): void;
}

/**
 * A finished quest gets the claim button even without a destination. An unfinished one gets the go
 * button only if its mid isn't Null, so with neither the last column stays empty.
 */
export function QuestRow({ quest, recommended, onClaim, onGo }: QuestRowProps) {
  // The description sets the number of cells and the manager's lines fill them in order; a part
  // without a line becomes a vacant slot.
  const cells = rewardCells(quest.awardDesc, QuestViewManager.instance.getQuestAward(quest));
  return (
    <>
      <DestinationIcon mid={quest.mid} size={96} />
      <Column grow gap={6}>
        <Row gap={14}>
          <Label name="txt_title" size="large" tone="gold" bold>
            {quest.questName}
          </Label>
          {recommended && <Tag tone="red">推 荐</Tag>}
        </Row>
        <Label name="txt_miaoshu" size="small" tone={quest.finish ? 'green' : undefined}>
          {quest.questDesc}
        </Label>
      </Column>
      <Row width={500}>
        <Scroll name="rewards" horizontal gap={10} padding={6}>
          {cells.map((cell, index) =>
            cell ? <ItemCell key={index} {...cell} size={CELL_SIZE} /> : <Slot key={index} vacant size={CELL_SIZE} />,
          )}
        </Scroll>
      </Row>
      <Column width={190} align="stretch">
        {quest.finish && (
          <Button name="btn_get" size="small" onClick={onClaim}>
            领取奖励
          </Button>
        )}
        {!quest.finish && quest.mid !== GPSType.Null && (
          <Button name="btn_go" size="small" kind="lacquer" onClick={onGo}>
            前往
          </Button>
        )}
      </Column>
    </>
  );
}
