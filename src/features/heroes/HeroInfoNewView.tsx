import { signal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import { request } from '@/net';
import {
  type CommHeroResponse,
  eventType,
  GeneralConstants,
  type HeroBean,
  NetConst,
  OK_DEFAULT,
  present,
} from '@/protocol';
import { BaseView, DialogConst, openDialog, toastRefusal, Window } from '@/ui';
import { additionsOf } from './additions';
import { deputySlots, NO_COMMISSION } from './commission';
import { DetailFigures } from './DetailFigures';
import { DetailIdentity } from './DetailIdentity';
import { DetailRetinue } from './DetailRetinue';
import { followedHero } from './followedHero';
import { roster } from './heroLists';
import { dismissalText, t } from './wording';

interface HeroInfoData {
  /** The heroes through whom the arrows page. */
  readonly herobeans: readonly HeroBean[];
  readonly idx: number;
}

/** One hero in full, and the door to every way of developing him. */
export class HeroInfoNewView extends BaseView<HeroInfoData> {
  override readonly isclose = false;

  private readonly hero = followedHero(this);
  private readonly commission = signal(NO_COMMISSION);
  private heroIds: number[] = [];
  /** The reply about a hero's deputies does not name him, so one question is out at a time, and may be out of date. */
  private question: 'none' | 'asked' | 'outdated' = 'none';
  private isChoosingSlot = false;

  override init() {
    this.on(NetConst.Hero_getCommissionInfo_Reader, (reply) => this.takeCommission(reply));
    for (const appointment of [NetConst.Hero_commission_Reader, NetConst.Hero_changeCommission_Reader]) {
      this.on(appointment, ({ ok }) => ok === OK_DEFAULT && this.askCommission());
    }
    this.on(NetConst.EquipUpdate, ({ updateType }) => {
      this.removeLoading();
      if (updateType === GeneralConstants.UPDATE_CHANGE_TYPE) this.releaseSurplusTroops();
    });
    // The skill screen may have closed by the time of the reply.
    this.onSuccess(NetConst.Skill_onHero_Reader);
    this.onSuccess(NetConst.Skill_downHero_Reader);
    this.onSuccess(NetConst.Hero_alterName_Reader, () => this.showMsg(t('hero_rename.成功')));
    this.onSuccess(NetConst.Hero_rebirth_Reader, () => {
      this.show(this.hero.value);
      request.hero_getDeCommInfo();
    });
    this.onSuccess(NetConst.Hero_kick_Reader, ({ playerItem }) => {
      this.showMsg(dismissalText(this.hero.value.name, playerItem));
      this.onClose();
    });
    this.on(eventType.goGetIitem, () => this.shown && this.onClose());
    this.on(eventType.goOpenFunctional, () => this.shown && this.onClose());
  }

  override open({ herobeans, idx }: HeroInfoData) {
    this.removeLoading();
    this.heroIds = herobeans.map(({ id }) => id);
    const hero = herobeans[idx];
    if (hero) this.show(hero);
    else this.onClose();
  }

  override render() {
    const hero = this.hero.value;
    const commission = this.commission.value;
    return (
      <Window title="武将详情" size="full" row onClose={() => this.onClose()}>
        <DetailIdentity hero={hero} onPage={(step) => this.page(step)} />
        <DetailFigures hero={hero} additions={additionsOf(hero, deputySlots(hero, commission))} />
        <DetailRetinue hero={hero} commission={commission} onChooseSlot={() => this.chooseSlot()} />
      </Window>
    );
  }

  private show(hero: HeroBean) {
    if (hero.id !== this.hero.value.id) this.commission.value = { ...this.commission.value, simplecommherolist: [] };
    this.hero.value = hero;
    this.isChoosingSlot = false;
    this.askCommission();
  }

  private askCommission() {
    const { fiefId, id } = this.hero.value;
    if (this.question === 'none') request.hero_getCommissionInfo(fiefId, id);
    this.question = this.question === 'none' ? 'asked' : 'outdated';
  }

  /** Until the deputies are known, a slot that is taken would look vacant. */
  private chooseSlot() {
    this.isChoosingSlot = this.question !== 'none';
    if (this.isChoosingSlot) this.showLoading();
    else openDialog(DialogConst.HeroSelectedLegatusDailog, { herobean: this.hero.value, ...this.commission.value });
  }

  /** Skips those who have since been given up in a hone or made deputies. */
  private page(step: number) {
    const current = roster();
    const heroes = this.heroIds.flatMap((heroId) => current.find(({ id }) => id === heroId) ?? []);
    const index = heroes.findIndex(({ id }) => id === this.hero.value.id);
    const next = heroes.at((index + step) % heroes.length);
    if (next) this.show(next);
  }

  private takeCommission(reply: CommHeroResponse) {
    const isOutdated = this.question === 'outdated';
    this.question = 'none';
    if (isOutdated) return this.askCommission();
    const isAwaited = this.isChoosingSlot && this.shown;
    this.isChoosingSlot = false;
    if (isAwaited) this.removeLoading();
    if (reply.ok !== OK_DEFAULT) return toastRefusal(reply);
    const { rulelist, list, unTimes } = reply;
    this.commission.value = { rulelist: present(rulelist), simplecommherolist: present(list), qiansannum: unTimes + 1 };
    if (isAwaited) this.chooseSlot();
  }

  private releaseSurplusTroops() {
    const hero = FieldManager.instance.getHeroBean(this.hero.value.id);
    if (!hero) return;
    const limit = HeroUtil.getMaxTroop(hero);
    if (hero.currTroop > limit) request.hero_setTroop(hero.fiefId, hero.id, hero.troopId, limit);
  }
}
