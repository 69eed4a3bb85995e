/*
 * Shows the candidates for one deputy slot and sends the appointment of the chosen one. Opening
 * stores the slot, gathers its candidates and picks the first of them. The choice then drives the
 * card, the bonus figures and the marks on the main hero's traits. The button first asks for
 * confirmation, and whether the slot already has a deputy decides both the wording and which
 * request goes out.
 */
import { signal } from '@preact/signals';
import { hasTrait, placeTraits } from '@/game/heroes/traits';
import { request } from '@/net';
import { type CommHeroRuleBean, type HeroBean, ItmeType, type SimpleCommHeroBean } from '@/protocol';
import { ATTRIBUTE_NAMES, type Attribute } from '@/rules/heroes/attributes';
import { deputyBonus } from '@/rules/heroes/deputies';
import { markup } from '@/rules/text';
import {
  askQuietly,
  BaseView,
  Button,
  Cells,
  DialogConst,
  Glyph,
  Heading,
  List,
  openDialog,
  Plate,
  RichText,
  Row,
  Tag,
  Window,
} from '@/ui';
import { ATTRIBUTE_ICONS } from '@/widgets/heroes/HeroAttributes';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { HeroTraits } from '@/widgets/heroes/HeroTraits';
import { deputyCandidates } from './heroLists';
import { Showcase } from './Showcase';
import { t } from './wording';

export interface Appointment {
  /** The hero who is to have the deputy. */
  readonly bean: HeroBean;
  /**
   * Decides who may be a candidate and what bonus a deputy gives, and its col tells the server
   * which slot is meant.
   */
  readonly rule: CommHeroRuleBean;
  /** The deputy who holds the slot now. */
  readonly simpcomhero: SimpleCommHeroBean | undefined;
  readonly num: number;
}

const BONUS_ORDER: readonly Attribute[] = ['power', 'intelli', 'manage', 'glamour', 'politics'];

function renderCandidate(hero: HeroBean) {
  return (
    <>
      <HeroPortrait hero={hero} size={112} />
      <HeroName hero={hero} size="large" grow truncate />
    </>
  );
}

/**
 * Works from the deputy and the slot's rule together, so the same hero may bring different figures
 * in another slot.
 */
function renderBonus(deputy: HeroBean, rule: CommHeroRuleBean) {
  const bonus = deputyBonus({ deputy, rule });
  return BONUS_ORDER.map((attribute) => (
    <Row key={attribute} gap={12}>
      <Glyph icon={ATTRIBUTE_ICONS[attribute]} size={36} tone="gold" />
      <RichText size="large" text={markup`${ATTRIBUTE_NAMES[attribute]}<color=#18eb0e>+${bonus[attribute]}</color>`} />
    </Row>
  ));
}

/** Chooses the deputy for one slot, showing what each candidate would bring. */
export class HeroLegatusView extends BaseView<Appointment> {
  private readonly data = signal<Appointment | undefined>(undefined);
  /**
   * Gathered once by open and not followed afterwards, so the list keeps its order and its members
   * while the player chooses.
   */
  private readonly candidates = signal<readonly HeroBean[]>([]);
  /**
   * One of the objects in the candidates list. The list marks its row by comparing the objects
   * themselves, so a fresh copy of the same hero would leave no row marked.
   */
  private readonly chosen = signal<HeroBean | undefined>(undefined);

  override open(data: Appointment) {
    this.data.value = data;
    this.candidates.value = deputyCandidates(data.bean, data.rule);
    // With no candidates this is undefined: the card, bonuses and marks are left out, and the
    // button answers with a message.
    this.chosen.value = this.candidates.value[0];
  }

  override render() {
    const data = this.data.value;
    if (!data) return null;
    const chosen = this.chosen.value;
    return (
      <Window title="副将任命" size="full" row onClose={() => this.onClose()}>
        <Plate width={440} padding={16}>
          <List
            name="list"
            label="候选武将"
            items={this.candidates.value}
            selected={(hero) => hero === chosen}
            onSelect={(hero) => (this.chosen.value = hero)}
            empty={t('hero_legatus.没有可任命的副将')}
            render={renderCandidate}
          />
        </Plate>
        <Showcase quality={chosen?.quality ?? 0} width={540} justify="evenly">
          {chosen && <HeroCard hero={chosen} size={420} />}
          <Button name="btn_appoint" size="large" onClick={() => this.appoint(data)}>
            任 命
          </Button>
        </Showcase>
        <Plate grow gap={20}>
          <Heading>属性提升</Heading>
          <Cells name="bonus" columns={2}>
            {chosen && renderBonus(chosen, data.rule)}
          </Cells>
          <Heading>主将特性（相同则提升一级）</Heading>
          <HeroTraits
            grow
            described
            traits={placeTraits(data.bean.skills)}
            mark={(trait) => hasTrait(chosen?.skills, trait) && <Tag tone="green">+1级</Tag>}
          />
        </Plate>
      </Window>
    );
  }

  /**
   * Takes the appointment that was on screen when the button was drawn. A former deputy makes this
   * an exchange, with both names in the question; a vacant slot makes it a first appointment, with
   * one name.
   */
  private appoint({ bean, rule, simpcomhero: former }: Appointment) {
    const chosen = this.chosen.value;
    if (!chosen) return this.showMsg(t('hero_legatus.未选择副将'));
    openDialog(DialogConst.SpDialog, {
      title: t('hero_legatus.副将更换弹窗标题'),
      icon: chosen.iconId,
      itemType: ItmeType.hero,
      txt: former
        ? t.rich('hero_legatus.副将更换弹窗内容', { name1: chosen.name, name2: former.name })
        : t.rich('hero_legatus.副将任命弹窗内容', { name: chosen.name }),
      // Runs when the dialog calls it back. The chosen hero was fixed before the dialog opened, so
      // the one appointed is the one the question named.
      fun: () => {
        // Both requests take the same arguments in the same order: fief, slot column, main hero,
        // deputy. Only the name differs, so it is picked first and used as a key.
        const order = former ? 'hero_changeCommission' : 'hero_commission';
        // The page closes in the success callback, not on sending, so it remains open while the
        // answer is awaited.
        askQuietly(request[order](bean.fiefId, rule.col, bean.id, chosen.id), () => {
          this.showMsg(t(former ? 'hero_legatus.更换成功' : 'hero_legatus.配置成功'));
          this.onClose();
        });
      },
    });
  }
}
