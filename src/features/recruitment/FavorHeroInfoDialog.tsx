/*
 * Shows one hero with the player's standing towards him, and sends him gifts. The list hands over
 * the hero together with its own ledger, so what is learnt here reaches the list as well. A press
 * on the gift button first asks the server for the current favour info. A free gift then goes out
 * at once, while a paid one needs a confirmation. The reply is written into the ledger, and the
 * dialog closes if the hero has joined.
 */
import { signal } from '@preact/signals';
import type { FavorHeroBean } from '@/game/favor/FavorHeroBean';
import { placeTraits } from '@/game/heroes/traits';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { request } from '@/net';
import { FIGURE_NAMES } from '@/rules/heroes/attributes';
import { texts } from '@/rules/text';
import {
  ask,
  BaseDialog,
  Button,
  Cells,
  Fact,
  Heading,
  IconButton,
  Label,
  Plate,
  Pressable,
  ProgressBar,
  Row,
  Window,
} from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { HeroTraits } from '@/widgets/heroes/HeroTraits';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import type { FavorLedger, Standing } from './FavorLedger';
import { giftWait, hasJoined, thanksFor } from './gifts';
import css from './recruitment.module.css';

const t = texts('ui_favor');

/** In two columns, row by row. */
const FIGURES = ['growth', 'manage', 'glamour', 'power', 'politics', 'intelli'] as const;
const DESCRIPTION = [
  '属性：影响各项玩法的作用。',
  '特性：影响武将在不同战场的表现。',
  '好感：达到好感上限，可获得武将。',
  '已拥有：笼络成功的数量，会增加好感上限。',
  '人气：笼络此武将人数，会增加好感上限。',
  '笼络：随机增加好感，每天首次免费，第二次半价。',
].join('\n');

interface Courtship {
  readonly hero: FavorHeroBean;
  /** Shared with the list. */
  readonly ledger: FavorLedger;
}

/** One famous hero, and the button that sends him a gift. */
export class FavorHeroInfoDialog extends BaseDialog<Courtship> {
  /**
   * Undefined until `open` has run, and `render` draws nothing before that.
   */
  private readonly courtship = signal<Courtship | undefined>(undefined);
  private readonly isDescribed = signal(false);

  override open(courtship: Courtship) {
    this.courtship.value = courtship;
  }

  override render() {
    const courtship = this.courtship.value;
    if (!courtship) return null;
    const { hero, ledger } = courtship;
    // Worked out on each render and not stored, so it follows the ledger when a gift or a pushed
    // update changes it.
    const standing = ledger.standingWith(hero);
    return (
      <Window
        title="名将详情"
        size="large"
        width={1360}
        row
        onClose={() => this.onClose()}
        footer={this.renderGift(courtship, standing)}
      >
        <Plate glow width={460} align="center" justify="evenly">
          <HeroCard hero={hero} size={380} />
          <Row gap={56}>
            <Fact name="txt_gainCount" label="已拥有：" tone="gold">
              {standing.gainCount}
            </Fact>
            <Fact name="txt_popularity" label="人气：" tone="gold">
              {standing.popularity}
            </Fact>
          </Row>
        </Plate>
        <Plate grow gap={6} justify="between">
          <Heading>属性</Heading>
          <Cells columns={2} gap={0} style={{ columnGap: '56px' }}>
            {FIGURES.map((figure) => (
              <Fact key={figure} spread label={FIGURE_NAMES[figure]}>
                {hero[figure]}
              </Fact>
            ))}
          </Cells>
          <Heading>武将特性</Heading>
          <HeroTraits described traits={placeTraits(hero.skills)} />
          <Heading>武将好感</Heading>
          <Row>
            <ProgressBar grow tone="red" label="好感" value={standing.favor} max={standing.limit} />
            <Label name="txt_favor" bold>
              <Label tone="green">{standing.favor}</Label>/{standing.limit}
            </Label>
            <IconButton name="btn_des" icon="help" label="说明" size={52} onClick={() => this.describe(true)} />
          </Row>
          {this.isDescribed.value && (
            <Pressable name="des" class={css.description} onClick={() => this.describe(false)}>
              <Label>{DESCRIPTION}</Label>
            </Pressable>
          )}
        </Plate>
      </Window>
    );
  }

  /**
   * A wait from `giftWait` disables the button and is shown in place of the price. Without one,
   * the price appears if it is above 0, so a free gift shows neither.
   */
  private renderGift(courtship: Courtship, standing: Standing) {
    const { price } = courtship.ledger;
    const wait = giftWait(standing);
    return (
      <Row gap={28}>
        <Button name="btn_send" icon="gift" disabled={wait !== undefined} onClick={() => this.offerGift(courtship)}>
          {t(price === 0 ? 'bnt_free' : 'bnt_no_free')}
        </Button>
        {wait && (
          <Fact name="txt_time" label="冷却" tone="red">
            {wait}
          </Fact>
        )}
        {!wait && price > 0 && (
          <Row name="gold" gap={8}>
            <ResourceIcon id={ResourceKeys.gold} />
            <Label tone="gold">{price}</Label>
          </Row>
        )}
      </Row>
    );
  }

  private describe(shown: boolean) {
    this.isDescribed.value = shown;
  }

  private offerGift({ hero, ledger }: Courtship) {
    const send = () => {
      // Must be read before `takeGift` writes the reply into the ledger. Read afterwards, it would
      // already hold the new favour, and `thanksFor` would no longer get the old one.
      const before = ledger.standingWith(hero);
      ask(request.heroFavor_sendHeroGift(hero.id), (reply) => {
        ledger.takeGift(reply);
        this.showMsg(thanksFor(hero, before, reply.heroFavor));
        // Comes after the message, so the player is still thanked when the gift wins the hero and
        // the dialog closes.
        if (hasJoined(reply.heroFavor)) this.onClose();
      });
    };
    // Another gift may still be on its way, or a new day have begun.
    ask(request.heroFavor_getHeroFavorInfo(), (info) => {
      // Replaces the ledger's info and drops the changes laid over the older one.
      ledger.take(info);
      // The dialog may have been closed during the wait. The info is still taken, because the list
      // uses the same ledger, but no gift is sent and no question is raised.
      if (this.scope.disposed) return;
      // The price is read after `take`, so it goes by the gift count just received. A button drawn
      // as free can therefore still lead to the question, if the server has counted a gift that
      // the ledger did not know of.
      if (ledger.price === 0) send();
      else this.confirm(t('sendHeroGift_tips', { num: ledger.price, name: hero.name }), send);
    });
  }
}
