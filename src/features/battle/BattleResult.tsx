/*
 * Presents the outcome of a replayed battle and the ways on from it. The report's win flag chooses
 * between the spoils with the heroes' experience and a row of shortcuts for growing stronger. Exit
 * and shortcuts go through onClose, which also tells the fight to leave, while a playback only
 * hides this screen and starts the fight again. The detailed list is a second screen, created once
 * here and destroyed with this one.
 */
import { Player } from '@/game/player/Player';
import { AssetConst } from '@/platform/AssetConst';
import { BuildingConstants, OpenFunctionId } from '@/protocol';
import { Button, Column, Label, openView, PanelConst, Picture, Plate, Row, Screen, Scroll, Slot, Window } from '@/ui';
import { RewardList } from '@/widgets/items/RewardList';
import css from './BattleResult.module.css';
import { BattleResultListView } from './BattleResultListView';
import type { BattleHeroResult, BattleReport } from './parseReport';

/**
 * Being a function, it looks up the player's state at the click and not when the module loads.
 */
const isOpen = (feature: string) => Player.instance.IsFunctionalOpenOfid(feature);

/** What a beaten lord can do about it. */
const SHORTCUTS = [
  {
    name: 'btn_hero',
    label: '培养武将',
    building: BuildingConstants.INFANTRY_BUILDING_TYPE,
    hint: '武将越强，带兵越多',
    // The only shortcut of the three without a feature check.
    open: () => openView(PanelConst.HeroClassifyView),
  },
  {
    name: 'btn_tech',
    label: '研究科技',
    building: BuildingConstants.ACADEMY_BUILDING_TYPE,
    hint: '提升全军的攻防',
    // While the feature is not open, the view is not opened. The result has been closed by then,
    // so the player leaves the replay either way.
    open: () => isOpen(OpenFunctionId.tech) && openView(PanelConst.TechListView),
  },
  {
    name: 'btn_equip',
    label: '装备强化',
    building: BuildingConstants.ARCHER_BUILDING_TYPE,
    hint: '坚甲利兵，以一当十',
    open: () => isOpen(OpenFunctionId.equipHandle) && openView(PanelConst.EquipHandleView),
  },
];

/**
 * Level, quality and experience come from the hero's entry in the report, not from the player's
 * present heroes.
 */
function HeroGain({ hero: { iconId, heroName, heroQuality, level, exp } }: { hero: BattleHeroResult }) {
  return (
    <Column align="center" gap={2} width={160} class={css.hero}>
      <Slot picture={AssetConst.getHeroUrl(iconId)} quality={heroQuality} count={`${level}级`} size={112} />
      <Label quality={heroQuality}>{heroName}</Label>
      <Label size="small" tone="green">
        <Label size="small" color="#ffffff">
          经验+
        </Label>
        {exp}
      </Label>
    </Column>
  );
}

/** Victory or defeat. It reports "open" at every showing, and "close" when the player leaves the replay. */
export class BattleResult extends Screen<{ won: boolean }> {
  readonly layer = 'replay';
  private readonly details: BattleResultListView;

  constructor(
    private readonly battle: BattleReport,
    private readonly fight: { rePlay(): void; leave(): void },
  ) {
    super('BattleResult');
    // The list gets every hero of the report, unlike the gains below, which keep only the player's
    // own.
    this.details = new BattleResultListView(battle.heros);
    // The list is a screen of its own that nobody else holds, so this scope has to take it down.
    this.scope.add(() => this.details.destroy());
  }

  override onClose() {
    // The screen closes first, and then the fight is told to leave. Whatever must keep the replay
    // alive has to avoid this method.
    super.onClose();
    this.fight.leave();
  }

  override render() {
    // One flag settles the style, the picture, the caption and the body, so these always agree.
    const { win } = this.battle;
    const footer = (
      <>
        <Button name="btn_playback" kind="lacquer" onClick={() => this.playback()}>
          回 放
        </Button>
        <Button name="btn_details" kind="lacquer" onClick={() => this.details.present()}>
          战斗详情
        </Button>
        <Row name="b2">
          <Button name="btn_destroy" onClick={() => this.onClose()}>
            退 出
          </Button>
        </Row>
      </>
    );
    return (
      <Window title="结果" width={1260} height={900} footer={footer}>
        <div class={win ? css.victory : css.defeat} data-anchor={win ? 'p1' : 'p2'}>
          <Picture path={win ? 'fight/victory' : 'fight/defeat'} backdrop />
          <span>{win ? '战斗胜利' : '战斗失败'}</span>
        </div>
        {win ? this.gains() : this.advice()}
      </Window>
    );
  }

  private gains() {
    const { items, heros } = this.battle;
    // The report also holds heroes of other players, so they are matched by player id. If none is
    // left, a line of text takes the place of the portraits.
    const myheros = heros.filter(({ playerid }) => playerid === Player.instance.getBean().playerId);
    return (
      <>
        <Plate row grow align="center">
          <Label tone="gold" class={css.label}>
            物品：
          </Label>
          <RewardList name="list_item" padding={24} lines={items} gap={44} named scroll empty="此战没有缴获" />
        </Plate>
        <Plate row grow align="center">
          <Label tone="gold" class={css.label}>
            经验：
          </Label>
          <Scroll name="list_hero" horizontal padding={6}>
            {myheros.map((hero, index) => (
              <HeroGain key={index} hero={hero} />
            ))}
            {myheros.length === 0 && <Label tone="dim">没有您的武将参战</Label>}
          </Scroll>
        </Plate>
      </>
    );
  }

  /**
   * The name of a shortcut serves both as the key of its plate and as the name of its button, so
   * it has to be unique within SHORTCUTS.
   */
  private advice() {
    return (
      <>
        <Label align="center">胜败乃兵家常事，主公可整军再战</Label>
        <Row grow gap={24}>
          {SHORTCUTS.map(({ name, label, building, hint, open }) => (
            <Plate key={name} grow glow align="center" justify="evenly" gap={4}>
              <Picture src={AssetConst.getBuildUrl(building)} width={300} height={230} fit="cover" />
              <Label>{hint}</Label>
              <Button name={name} kind="lacquer" onClick={() => this.leaveFor(open)}>
                {label}
              </Button>
            </Plate>
          ))}
        </Row>
      </>
    );
  }

  private playback() {
    // Hiding instead of closing avoids the call to leave and keeps this screen, with its details,
    // for the next showing.
    this.hide();
    this.fight.rePlay();
  }

  private leaveFor(open: () => void) {
    // The order matters: the fight has been told to leave before the chosen view is asked to open.
    this.onClose();
    open();
  }
}
