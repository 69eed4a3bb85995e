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
import { BaseView, Window } from '@/ui';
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

  override init() {
    this.on(NetConst.Hero_getCommissionInfo_Reader, (reply) => this.takeCommission(reply));
    this.on(NetConst.EquipUpdate, ({ updateType }) => {
      this.removeLoading();
      if (updateType === GeneralConstants.UPDATE_CHANGE_TYPE) this.releaseSurplusTroops();
    });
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
        <DetailRetinue hero={hero} commission={commission} />
      </Window>
    );
  }

  private show(hero: HeroBean) {
    if (hero.id !== this.hero.value.id) this.commission.value = { ...this.commission.value, simplecommherolist: [] };
    this.hero.value = hero;
    request.hero_getCommissionInfo(hero.fiefId, hero.id);
  }

  /** Skips those who have since been given up in a hone or made deputies. */
  private page(step: number) {
    const current = roster();
    const heroes = this.heroIds.flatMap((heroId) => current.find(({ id }) => id === heroId) ?? []);
    const index = heroes.findIndex(({ id }) => id === this.hero.value.id);
    const next = heroes.at((index + step) % heroes.length);
    if (next) this.show(next);
  }

  private takeCommission({ ok, errorMsg, rulelist, list, unTimes }: CommHeroResponse) {
    if (ok !== OK_DEFAULT) return this.showMsg(errorMsg);
    this.commission.value = { rulelist: present(rulelist), simplecommherolist: present(list), qiansannum: unTimes + 1 };
  }

  private releaseSurplusTroops() {
    const hero = FieldManager.instance.getHeroBean(this.hero.value.id);
    if (!hero) return;
    const limit = HeroUtil.getMaxTroop(hero);
    if (hero.currTroop > limit) request.hero_setTroop(hero.fiefId, hero.id, hero.troopId, limit);
  }
}
