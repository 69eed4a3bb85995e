/*
 * Provides two panels for the founding of a nation: a fixed table of rewards, and a countdown to
 * the next invasion. The countdown keeps no state; it works out the remaining time afresh from the
 * page and the server's clock at each render.
 */
import { serverNow } from '@/game/TimeManager';
import { AssetConst } from '@/platform/AssetConst';
import type { CreateNationResponse } from '@/protocol';
import { StringUtil, texts } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import { Column, everySecond, Heading, Label, Paper, RichText, Row, Slot } from '@/ui';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import { nextInvasion } from './founding';

const t = texts('ui-nation');

/**
 * Each gain is a tuple of item picture, name and note. The name serves as the key within its
 * column, so it must be unique there, though 伤害提升 may stand under both headings.
 */
const REWARDS = [
  {
    heading: '君主奖励',
    gains: [
      ['yuxi', '君主特权', '登基为王，号令各军团'],
      ['taofazhaoshu', '伤害提升', '亲率之军所向披靡'],
    ],
  },
  {
    heading: '参与奖励',
    gains: [
      ['zhangu', '伤害提升', '开国将士士气高昂'],
      ['daxingbaoxiang', '开国封赏', '论功行赏，人人有份'],
    ],
  },
] as const;

export function FoundingRewards() {
  return (
    <Paper width={460} justify="evenly">
      {REWARDS.map(({ heading, gains }) => (
        <Column key={heading} gap={32}>
          <Heading center>{heading}</Heading>
          {gains.map(([item, name, note]) => (
            <Row key={name}>
              <Slot picture={AssetConst.getItemUrl(item)} size={104} quality={5} />
              <Column gap={4}>
                <Label bold>{name}</Label>
                <Label size="small" tone="dim">
                  {note}
                </Label>
              </Column>
            </Row>
          ))}
        </Column>
      ))}
    </Paper>
  );
}

export function InvasionCountdown({ page }: { page: CreateNationResponse }) {
  // Drives the countdown; without it the time shown would stand still between other renders.
  everySecond();
  // Read once, so that the choice of the invasion and the time left until it rest on the same
  // moment.
  const now = serverNow();
  // Undefined means that no invasion is left, and the closing text takes the place of the time.
  // Otherwise the difference is in milliseconds: 90000 becomes 90 seconds.
  const invasion = nextInvasion(page, now);
  const text =
    invasion === undefined
      ? t.rich('nation_create.入侵结束')
      : t.rich('nation_create.下次入侵时间', { time: StringUtil.getTime((invasion - now) / SECOND_MS) });
  return (
    <ScenicPlate scenery="scene/invasion" vivid grow align="center" justify="center">
      <RichText name="txt_createing" size="huge" bold outlined text={text} />
    </ScenicPlate>
  );
}
