/*
 * Presents one nation quest as two panels, the sheet with its title, stars and description, and
 * the rewards below. rewardCells() matches the parts of the reward's description with the award
 * lines from the manager, and each cell is then drawn either as an item with its count or as a
 * slot.
 */
import type { ItemDetailInfo } from '@/game/items/things';
import { NationQuestManager } from '@/game/quests/NationQuestManager';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { AssetConst } from '@/platform/AssetConst';
import type { RandomQuestBean } from '@/protocol';
import { Column, Heading, Label, Paper, Plate, Row, Slot } from '@/ui';
import { TierStar } from '@/widgets/heroes/TierStars';
import { ItemCell } from '@/widgets/items/ItemCell';
import css from './Decree.module.css';
import { rewardCells } from './rewardCells';

const GRADES = [1, 2, 3, 4, 5];
/**
 * The level that each lit star is drawn at, whatever the quest's own number: a quest of 2 stars
 * lights grades 1 and 2 at this level and leaves 3, 4 and 5 at level 0.
 */
const GOLD_STAR = 3;
const CELL_SIZE = 110;

/** The court has its own word for copper. */
const nameOf = ({ icon, name }: ItemDetailInfo) => (icon === ResourceKeys.copper ? '铜币' : name);

/** What a nation quest asks, how hard it is and what it pays. */
export function Decree({ quest }: { quest: RandomQuestBean }) {
  // Three parts in the description with only two award lines still give three cells; the last is
  // undefined and becomes a slot with a fixed picture.
  const cells = rewardCells(quest.awardDesc, NationQuestManager.instance.getQuestAward(quest));
  return (
    <>
      <Paper grow align="center" justify="evenly" gap={8}>
        <Label name="txt_title" title tone="red" style={{ fontSize: '68px' }}>
          {quest.questName}
        </Label>
        <div role="img" class={css.grade} aria-label={`${quest.star}星`}>
          {GRADES.map((grade) => (
            <TierStar key={grade} level={grade <= quest.star ? GOLD_STAR : 0} size={52} />
          ))}
        </div>
        <Label name="txt_miaoshu" size="large" align="center">
          {quest.questDesc}
        </Label>
      </Paper>
      <Plate>
        <Heading center>任务奖励</Heading>
        <Row name="awardList" justify="evenly" align="start" wrap>
          {cells.map((cell, index) =>
            cell ? (
              <Column key={index} align="center" gap={6}>
                <ItemCell info={{ ...cell.info, name: nameOf(cell.info) }} size={CELL_SIZE} />
                <Label size="small">{`${nameOf(cell.info)}×${cell.count}`}</Label>
              </Column>
            ) : (
              <Slot key={index} picture={AssetConst.getItemUrl('icon19')} size={CELL_SIZE} />
            ),
          )}
        </Row>
      </Plate>
    </>
  );
}
