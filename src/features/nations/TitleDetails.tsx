/*
 * Shows the chosen title with its daily salary and at most one offer: a countdown to the election,
 * the salary to claim, or the terms of promotion. The offer is worked out from the title, the
 * player's title data and the ladder at each render. Both orders go to the server from here; the
 * claim shows the rewards in its reply, while the promotion checks its needs first.
 */
import { Item } from '@/game/items/Item';
import { showGetDialog } from '@/game/items/showGetDialog';
import { type ResourceKey, ResourceKeys } from '@/game/resources/ResourceKey';
import { AwardManager } from '@/game/rewards/AwardManager';
import { showRewards } from '@/game/rewards/showRewards';
import { serverNow } from '@/game/TimeManager';
import { request } from '@/net';
import { ItmeType, type TitleBean, type TitleInfoResponse } from '@/protocol';
import { StringUtil, texts } from '@/rules/text';
import { ask, Button, Column, Countdown, Heading, Label, Paper, ProgressBar, Row } from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { offerFor } from './offices';

const t = texts('ui-nation');

interface Props {
  title: TitleBean;
  titles: TitleInfoResponse;
}

/**
 * Shows the amounts only; claiming them is left to the button in TitleDetails.
 */
export function Salary({ title }: { title: TitleBean }) {
  return (
    <Row gap={8}>
      <ResourceIcon id={ResourceKeys.copper} />
      <Label width={120}>{StringUtil.getNum(title.salaryCopper)}</Label>
      <ResourceIcon id={ResourceKeys.food} />
      <Label width={120}>{StringUtil.getNum(title.salaryFood)}</Label>
    </Row>
  );
}

/**
 * The rewards shown are taken from the reply, not from the amounts on screen.
 */
function claimSalary() {
  ask(request.title_getSalary(), (reply) => showRewards(AwardManager.getAwardOfTitleInfo(reply)));
}

function Promotion({ title, titles }: Props) {
  // One table feeds both the bars and the check in promote, so a need cannot be drawn and then
  // forgotten. Merit is measured by the prestige fields.
  const needs: { key: ResourceKey; text: string; has: number; num: number }[] = [
    { key: ResourceKeys.honor, text: 'nation_civil.声望', has: titles.currHonor, num: title.needHonor },
    { key: ResourceKeys.merit, text: 'nation_civil.战功', has: titles.currPrestige, num: title.needPrestige },
  ];
  const promote = () => {
    // Finds the first need not met, honour before merit. With honour 80 of 100 and merit 20 of 50,
    // the dialog for honour opens and nothing is sent. Having exactly the amount needed is enough.
    const short = needs.find(({ has, num }) => has < num);
    if (short) return showGetDialog(new Item(short.key, ItmeType.resource));
    ask(request.title_upgrade());
  };
  return (
    <>
      {needs.map(({ key, text, has, num }) => (
        <Row key={key} width="100%" gap={10}>
          <ResourceIcon id={key} />
          <Label width={220} tone={has < num ? 'red' : undefined}>
            {t(text, { num })}
          </Label>
          <ProgressBar grow value={has} max={num} tone={has < num ? 'red' : 'green'} caption />
        </Row>
      ))}
      <Button name="btn_advancement" onClick={promote}>
        升 官
      </Button>
    </>
  );
}

/**
 * At 0 seconds or less the text is empty, so the countdown vanishes instead of showing a zero or
 * negative time.
 */
const electionText = (seconds: number) =>
  seconds > 0 ? t('nation_civil.轮选时间', { time: StringUtil.getTime(seconds) }) : '';

/** The selected title, with what the player can do about it. */
export function TitleDetails({ title, titles, ladder }: Props & { ladder: readonly TitleBean[] }) {
  // The ladder is needed as well, because the offer depends on where the title stands relative to
  // the player's own. For a passed title the result matches none of the cases below, and only the
  // salary figures are shown.
  const offer = offerFor(title, titles, ladder);
  return (
    <Paper grow>
      <Heading center>{title.name}</Heading>
      <Column grow align="center" justify="evenly" gap={8}>
        <Row gap={24}>
          <Label tone="dim">每日俸禄</Label>
          <Salary title={title} />
        </Row>
        {offer === 'election' && (
          <Countdown name="txt_time" size="large" until={titles.nextTime} now={serverNow} format={electionText} />
        )}
        {offer === 'salary' && (
          <Button name="btn_get" disabled={titles.todayGotSalary} onClick={claimSalary}>
            领 取
          </Button>
        )}
        {offer === 'promotion' && <Promotion title={title} titles={titles} />}
      </Column>
    </Paper>
  );
}
