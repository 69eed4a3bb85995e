/*
 * Sets a candidate's figures against those of the present persuader and lets the player swap the
 * two. Opening stores the choice and makes the present persuader the first candidate; a click in
 * the list then changes the candidate alone, so one side of the comparison stays put. Nothing
 * outside changes until the button emits the candidate's id, which the prison listens for. Closing
 * the window emits nothing.
 */
import { signal } from '@preact/signals';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import { gameNet } from '@/net';
import { eventType, HeroBean } from '@/protocol';
import { TextUtils } from '@/rules/text';
import {
  BaseView,
  Button,
  Column,
  Fact,
  Heading,
  Label,
  List,
  ListHandle,
  Mark,
  Plate,
  RichText,
  Row,
  Window,
} from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';
import { HeroLine } from './HeroLine';

interface PersuaderChoice {
  /** The present persuader. */
  readonly bean: HeroBean;
  /**
   * The heroes to choose from, as the opener gathered them; they are not filtered again here.
   */
  readonly selectList: readonly HeroBean[];
  /** The captive. */
  readonly byhero: HeroBean;
}

/**
 * Only the last figure depends on the captive. `getSuccess` is passed detached from HeroUtil, so
 * it is called without HeroUtil as its `this`.
 */
const MERITS: readonly { label: string; of: (hero: HeroBean, captive: HeroBean) => number }[] = [
  { label: '体力：', of: ({ strength }) => strength },
  { label: '魅力：', of: ({ glamour }) => glamour },
  { label: '成功系数：', of: HeroUtil.getSuccess },
];

/** A hero's merits, each set against the present persuader's. */
function Comparison({ name, hero, choice }: { name: string; hero: HeroBean; choice: PersuaderChoice }) {
  return (
    <Column name={name} gap={24} width={310}>
      <HeroCard hero={hero} size={310} />
      <Column gap={4}>
        {MERITS.map(({ label, of }) => {
          // The base is the present persuader on both sides, so his own column never shows an
          // arrow. With 70 glamour against a candidate's 85 the candidate gets a green arrow up;
          // against 60, a red one down.
          const before = of(choice.bean, choice.byhero);
          const after = of(hero, choice.byhero);
          return (
            <Fact key={label} spread label={label}>
              <RichText text={TextUtils.reviseColor(before, after, after)} />
              {after !== before && (
                <Label tone={after > before ? 'green' : 'red'}>
                  <Mark icon={after > before ? 'up' : 'down'} />
                </Label>
              )}
            </Fact>
          );
        })}
      </Column>
    </Column>
  );
}

/** Chooses who is to persuade a captive. */
export class HeroGlamourReplaceView extends BaseView<PersuaderChoice> {
  private readonly choice = signal<PersuaderChoice | undefined>(undefined);
  /**
   * An empty hero until `open` runs; it is not drawn, since `render` returns early without a
   * choice.
   */
  private readonly candidate = signal(HeroBean.create({}));
  private readonly list = new ListHandle();

  override open(choice: PersuaderChoice) {
    this.choice.value = choice;
    this.candidate.value = choice.bean;
    // `indexOf` compares objects, not ids, so `bean` has to be the very object that stands in
    // `selectList`.
    this.list.scrollTo(choice.selectList.indexOf(choice.bean), 'auto');
  }

  override render() {
    const choice = this.choice.value;
    if (!choice) return null;
    const candidate = this.candidate.value;
    const footer = (
      <Button name="btn_replace" onClick={() => this.take(candidate)}>
        更 换
      </Button>
    );
    return (
      <Window title="更换武将" size="large" row onClose={() => this.onClose()} footer={footer}>
        <Plate width={520}>
          <Heading>拥有武将</Heading>
          <List
            name="list"
            label="拥有武将"
            handle={this.list}
            items={choice.selectList}
            selected={({ id }) => id === candidate.id}
            onSelect={(hero) => (this.candidate.value = hero)}
            render={(hero) => (
              <HeroLine hero={hero}>
                <Fact label="魅力" tone="gold">
                  {hero.glamour}
                </Fact>
              </HeroLine>
            )}
          />
        </Plate>
        <Plate grow glow>
          <Heading center>劝降对比</Heading>
          <Row grow justify="evenly" align="center">
            <Comparison name="current" hero={choice.bean} choice={choice} />
            <Label tone="gold" size="huge">
              <Mark icon="right" />
            </Label>
            <Comparison name="candidate" hero={candidate} choice={choice} />
          </Row>
        </Plate>
      </Window>
    );
  }

  private take({ id }: HeroBean) {
    gameNet.emit(eventType.seletedCapitulateHero, id);
    this.onClose();
  }
}
