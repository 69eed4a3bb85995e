/*
 * Shows one city over the world map and starts what the player can do there. Opening moves the map
 * first, and the window is drawn when the glide is over. From then on the city is read from
 * MapWindow, so replies to a visit or a donation reach the window through the map's beans. Attack
 * and garrison go on to the hero picker, donating and visiting to views of their own, and a move
 * of the fief is paid with an item before the request.
 */
import { signal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { payWithItem } from '@/game/items/buyAndUse';
import { CityGarrisonMission } from '@/game/missions/CityGarrisonMission';
import { CityMission } from '@/game/missions/CityMission';
import { pickHeroesFor } from '@/game/missions/launch';
import { fiefInView } from '@/game/missions/orders';
import { NationInfo } from '@/game/nations/NationInfo';
import { Player } from '@/game/player/Player';
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import { FieldData } from '@/game/state/FieldData';
import { MapWindow } from '@/game/world/MapWindow';
import { worldMap } from '@/game/world/worldMap';
import { gameNet, request } from '@/net';
import { eventType, MapCityBean, NetConst, OpenFunctionId, present } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { cityStanding } from '@/rules/world/cityStanding';
import { anchorOf, cellKey } from '@/rules/world/MapConst';
import {
  ask,
  BaseView,
  Column,
  DialogConst,
  IconButton,
  Label,
  openDialog,
  openView,
  PanelConst,
  Row,
  Window,
} from '@/ui';
import { CityFacts } from './CityFacts';
import { CityMarches } from './CityMarches';
import { CityPainting } from './CityPainting';
import css from './cities.module.css';
import { allowedActions } from './cityRules';

const t = texts('ui-city');
const fightText = texts('ui-fight');
const siegeText = texts('SiegeBattle');
const siege = SiegeBattleManager.instance;

/**
 * The diameter shared by the action buttons, which are spread from one set of props.
 */
const MEDALLION = 112;
const GLIDE_FACTOR = 10;
/** By a late answer the player may have gone far away, and he has no buttons on the way. */
const LONGEST_WAIT_MS = 2000;
const ZOOM = 1.6;

const isOpen = (feature: string) => Player.instance.IsFunctionalOpenOfid(feature);

/** One city of the world map, and all that the player can do there. It appears once the map has glided to the city. */
export class CityInfoView extends BaseView<{ bean: MapCityBean }> {
  override readonly layer = 'view_bottom';
  override readonly conceals = ['main'] as const;
  /**
   * The city as it was at opening. It fixes the map cell and serves as a fallback; the current
   * state comes from the city getter.
   */
  private readonly bean = signal(MapCityBean.create({}));
  /**
   * Turns true after the glide and is not set back here. Until then render draws nothing.
   */
  private readonly arrived = signal(false);

  override init() {
    for (const change of [NetConst.City_visit_Reader, NetConst.City_donate_Reader]) {
      // The reply's city is handed to the map instead of being kept here, so the map and this
      // window show the same. A reply without a city changes nothing.
      this.follow(change, ({ beans }) => beans && MapWindow.setCityBean(beans));
    }
    // Cleanup for when the view goes: the click on the city is ended and the zoom returns to 1,
    // undoing the ZOOM set on arrival.
    this.scope.add(MapWindow.CloseClickCity);
    this.scope.add(() => worldMap.current?.zoomTo(1));
  }

  override open({ bean }: { bean: MapCityBean }) {
    this.bean.value = bean;
    const { x, y } = anchorOf(bean);
    // The map tells how long its glide takes. Without a map there is nothing to wait for, and the
    // wait is 0.
    const glideMs = worldMap.current?.moveto(x, y, GLIDE_FACTOR) ?? 0;
    // A glide of 800 ms is waited out in full, one of 3500 ms is cut to 2000. The timer belongs to
    // the scope, so it ends with the view.
    this.scope.after(Math.min(glideMs, LONGEST_WAIT_MS), () => {
      this.arrived.value = true;
      worldMap.current?.zoomTo(ZOOM);
    });
  }

  override render() {
    if (!this.arrived.value) return null;
    const { city } = this;
    // The nation may have no entry in the table; the ribbon then leaves its name out, as it does
    // with a missing legion.
    const nation = NationInfo.instance.table.get(city.nationId);
    return (
      <Window title={CityInfo.instance.getName(city.cityId)} size="full" closeOnBackdrop onClose={() => this.onClose()}>
        <CityPainting city={city} grow>
          <CityFacts city={city} />
          <Column grow justify="between" align="center">
            <Label class={css.ribbon} tone="gold">
              {[nation?.name, city.dukeLegionName, `（${city.x}，${city.y}）`].filter(Boolean).join(' ')}
            </Label>
            {this.renderActions()}
          </Column>
          <CityMarches />
        </CityPainting>
      </Window>
    );
  }

  private renderActions() {
    const { city } = this;
    // The standing between city and player decides which buttons appear. Moving is the exception:
    // its button stays and is merely disabled.
    const may = allowedActions(city, cityStanding(city, Player.instance.getBean()));
    // Counts everybody's marches, for the badge and the colour. Entering the battle asks for the
    // player's own, so a badge of 3 does not mean that he may enter.
    const marches = siege.getAllMarchList().length;
    const look = { size: MEDALLION };
    return (
      <Row class={css.actions} gap={36} justify="center">
        {may.attack && (
          <IconButton
            {...look}
            name="btn_attack"
            icon="sword"
            kind="lacquer"
            caption="进 攻"
            onClick={() => this.attack()}
          />
        )}
        {may.defend && (
          <IconButton
            {...look}
            name="btn_defend"
            icon="shield"
            caption="驻 防"
            onClick={() => pickHeroesFor(new CityGarrisonMission(city))}
          />
        )}
        {may.donate && (
          <IconButton {...look} name="btn_donate" icon="copper" caption="捐 献" onClick={() => this.donate()} />
        )}
        {may.visit && (
          <IconButton {...look} name="btn_Visit" icon="horse" caption="寻 访" onClick={() => this.visit()} />
        )}
        <IconButton
          {...look}
          name="btn_movefief"
          icon="gate"
          disabled={!may.move}
          caption={t(this.isHome ? 'city_info_btn.进入封地' : 'city_info_btn.迁移')}
          onClick={() => this.moveFief()}
        />
        <IconButton
          {...look}
          name="btn_battle"
          icon="battle"
          kind={marches > 0 ? 'lacquer' : undefined}
          badge={marches}
          caption="战 局"
          onClick={() => this.enterBattle()}
        />
      </Row>
    );
  }

  /** It may change hands while the player looks at it. */
  private get city(): MapCityBean {
    // Looked up by map cell at each use. As render reads the signal through this getter, a change
    // in the map's beans draws the window again. A city the map does not hold falls back to the
    // bean from opening.
    return MapWindow.cityBeans.value.get(cellKey(this.bean.value)) ?? this.bean.value;
  }

  private get isHome(): boolean {
    // Home is the city of the fief the player is in at present. It turns the move button into an
    // entrance.
    return FieldData.instance.curFiefDataBean?.fief?.cityId === this.city.cityId;
  }

  private attack() {
    if (!isOpen(OpenFunctionId.attack_city)) return;
    // With no heroes fit to march the player gets a message, and the picker is not opened.
    if (!FieldManager.instance.fiefCanBattle(true)) return this.showMsg(fightText('没出征将领'));
    // The window closes if the picker accepts the mission; otherwise it stays for another choice.
    if (pickHeroesFor(new CityMission(this.city))) this.onClose();
  }

  private visit() {
    if (isOpen(OpenFunctionId.visit)) openView(PanelConst.CityVisitView, { bean: this.city });
  }

  private donate() {
    if (!isOpen(OpenFunctionId.donate)) return;
    // The donations are fetched first, so the donation view opens with its list filled. The player
    // may close this window before the answer, and then nothing opens.
    ask(request.city_getCityDonate(this.city.cityId), ({ cityDonateList }) => {
      if (this.shown) openView(PanelConst.CityDonateView, { bean: this.city, donateList: present(cityDonateList) });
    });
  }

  private enterBattle() {
    // Only a player with a march of his own here gets to the siege map.
    if (siege.getMyMarchList().length === 0) return this.showMsg(siegeText('siegebattle.战场无部队'));
    siege.openSiegeMap();
  }

  private moveFief() {
    // There is nothing to move or pay at home: the window closes first, and then the map is told
    // to close.
    if (this.isHome) {
      this.onClose();
      gameNet.emit(eventType.closeditu);
      return;
    }
    // Kept as a function, since it may run only after an item has been paid. It reads the city
    // when it is called, not when the dialog opens.
    const move = () =>
      ask(request.fief_advMoveFief(fiefInView(), this.city.cityId), () => {
        // The window closes in the reply, so it stays open while the request is under way.
        this.showMsg(t('city_AdvMove.成功'));
        worldMap.current?.refresh();
        this.onClose();
      });
    openDialog(DialogConst.ItemListDialog, {
      items: ItemTypeManager.instance.getGJFiefRemoveItems(),
      // The chosen item is handed over with the move as its follow-up; payWithItem decides when
      // the move runs.
      fun1: (item) => payWithItem(item, move),
    });
  }
}
