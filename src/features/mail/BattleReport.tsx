/*
 * Lays out the report of one battle: the two sides with their troops and the result between them,
 * then the heroes with their experience, then the spoils. The figures for sides and heroes come
 * from the parsed BattleSummary, whereas the spoils come from the mail's own battleResult. Nothing
 * is kept or changed here; everything follows from the two props and the player's name.
 */
import { Player } from '@/game/player/Player';
import { type ResourceKey, toResourceKey } from '@/game/resources/ResourceKey';
import { ResourcesInfo } from '@/game/resources/ResourcesInfo';
import { resourceLines } from '@/game/rewards/AwardManager';
import { DropResult, type MailBean, present } from '@/protocol';
import { texts } from '@/rules/text';
import { Column, classes, Heading, Label, Plate, ProgressBar, RichText, Row, Scroll } from '@/ui';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { RewardList } from '@/widgets/items/RewardList';
import { Letterhead } from './Letterhead';
import css from './mail.module.css';
import type { BattleSummary, HeroEntry } from './mailContent';

const t = texts('ui_mail');

function Side({ name, troops }: { name: string | undefined; troops: string }) {
  return (
    <Column grow align="center" gap={0}>
      <Label size="large" bold truncate>
        {name}
      </Label>
      <RichText text={t.rich('mail_main.兵力', { num: troops })} />
    </Column>
  );
}

/**
 * The bar shows the hero's experience against what is needed, while the green line below shows
 * only what this battle added.
 */
function Hero({ hero }: { hero: HeroEntry }) {
  return (
    <Column align="center" gap={2} width={156}>
      <HeroPortrait hero={hero} showLevel size={120} caption={hero.name} />
      <ProgressBar label="经验" width={130} value={hero.exp} max={hero.neededExp} />
      <Label size="small" tone="green">
        {t('mail_main.经验', { num: hero.gainedExp })}
      </Label>
    </Column>
  );
}

/**
 * A negative amount brings its own minus sign, so only the others get a plus: 50 reads "+50" and
 * -50 reads "-50".
 */
function Gain({ id, amount }: { id: ResourceKey; amount: number }) {
  return (
    <Row gap={4}>
      <ResourceIcon id={id} />
      <Label>{`${ResourcesInfo.getResourceName(id)}${amount < 0 ? '' : '+'}${amount}`}</Label>
    </Row>
  );
}

function Spoils({ drop }: { drop: DropResult }) {
  // The drop's prestige is passed on under the key merit, which is the name resourceLines is given
  // for it.
  const { gold, exp, silver, copper, prestige: merit, food, tech } = drop;
  const gains = resourceLines({ gold, exp, silver, copper, merit, food, tech });
  // Items, equipment and troops are shown together in one reward list, apart from the resources
  // above.
  const things = [...present(drop.items), ...present(drop.equips), ...present(drop.troops)];
  return (
    <>
      <Heading>战利品</Heading>
      <Row wrap gap={20}>
        {gains.map(({ itemId, count }) => {
          // A line whose id is no known resource key is left out, since Gain needs a key for its
          // icon and name.
          const id = toResourceKey(itemId ?? '');
          return id !== undefined && <Gain key={id} id={id} amount={count} />;
        })}
        {gains.length + things.length === 0 && <Label tone="dim">此战没有缴获</Label>}
      </Row>
      {things.length > 0 && <RewardList name="spoils" lines={things} size={84} />}
    </>
  );
}

/**
 * The left side is the player, whoever attacked, so ownTroops and won must already be seen from
 * the player's side. A mail without battleResult gets a fresh DropResult, so that Spoils has an
 * object to take apart.
 */
export function BattleReport({ mail, battle }: { mail: MailBean; battle: BattleSummary }) {
  return (
    <Plate name="p2" grow gap={8}>
      <Letterhead mail={mail} />
      <Row class={css.versus}>
        <Side name={Player.instance.getBean().playerName} troops={battle.ownTroops} />
        <span class={classes(css.result, battle.won && css.won)}>{battle.won ? '胜利' : '失败'}</span>
        <Side name={battle.enemyName} troops={battle.enemyTroops} />
      </Row>
      <Scroll gap={8}>
        <Row wrap justify="center" gap={8}>
          {battle.heroes.map((hero, index) => (
            <Hero key={index} hero={hero} />
          ))}
        </Row>
        <Spoils drop={mail.battleResult ?? DropResult.create()} />
      </Scroll>
    </Plate>
  );
}
