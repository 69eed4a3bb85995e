import { signal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { followedHero } from '@/game/heroes/followedHero';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import { request } from '@/net';
import type { Cancel } from '@/platform/Scope';
import { GeneralConstants, type HeroBean, NetConst, present } from '@/protocol';
import { ask, askQuietly, BaseView, DialogConst, ignoreRefusal, openDialog, Window } from '@/ui';
import { additionsOf } from './additions';
import { deputySlots, NO_COMMISSION } from './commission';
import { DetailFigures } from './DetailFigures';
import { DetailIdentity } from './DetailIdentity';
import { DetailRetinue } from './DetailRetinue';
import { roster } from './heroLists';

interface HeroInfoData {
  /** The heroes through whom the arrows page. */
  readonly herobeans: readonly HeroBean[];
  readonly idx: number;
}

/** An exchange of pieces is several pushes, and in between the hero may lead fewer than before and after. */
const SETTLED_MS = 500;

function releaseSurplusTroops(heroId: number) {
  const hero = FieldManager.instance.getHeroBean(heroId);
  if (!hero) return;
  const limit = HeroUtil.getMaxTroop(hero);
  if (hero.currTroop <= limit) return;
  askQuietly(request.hero_setTroop(hero.fiefId, hero.id, hero.troopId, limit), undefined, ignoreRefusal);
}

/** One hero in full, and the door to every way of developing him. */
export class HeroInfoNewView extends BaseView<HeroInfoData> {
  override readonly isclose = false;

  private readonly hero = followedHero(this);
  private readonly commission = signal(NO_COMMISSION);
  private heroIds: number[] = [];
  private settling: Cancel | undefined;

  override init() {
    const refresh = () => this.askCommission();
    this.follow(NetConst.Hero_commission_Reader, refresh);
    this.follow(NetConst.Hero_changeCommission_Reader, refresh);
    this.follow(NetConst.Hero_rebirth_Reader, refresh);
    this.on(NetConst.EquipUpdate, ({ updateType }) => {
      if (updateType !== GeneralConstants.UPDATE_CHANGE_TYPE) return;
      const { id } = this.hero.value;
      this.settling?.();
      this.settling = this.scope.after(SETTLED_MS, () => releaseSurplusTroops(id));
    });
  }

  override open({ herobeans, idx }: HeroInfoData) {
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
        <DetailRetinue
          hero={hero}
          commission={commission}
          onChooseSlot={() => this.chooseSlot()}
          onDismissed={() => this.shows(hero) && this.onClose()}
        />
      </Window>
    );
  }

  private show(hero: HeroBean) {
    if (hero.id !== this.hero.value.id) this.commission.value = NO_COMMISSION;
    this.hero.value = hero;
    this.askCommission();
  }

  /** By the time of a reply the player may have gone on to another hero. */
  private shows({ id }: HeroBean): boolean {
    return this.shown && id === this.hero.value.id;
  }

  private askCommission(send = askQuietly, known?: () => void) {
    const hero = this.hero.value;
    send(request.hero_getCommissionInfo(hero.fiefId, hero.id), ({ rulelist, list, unTimes }) => {
      if (!this.shows(hero)) return;
      this.commission.value = {
        rulelist: present(rulelist),
        simplecommherolist: present(list),
        qiansannum: unTimes + 1,
      };
      known?.();
    });
  }

  /** By what the page knows, a slot that has just been filled might look vacant. */
  private chooseSlot() {
    this.askCommission(ask, () =>
      openDialog(DialogConst.HeroSelectedLegatusDailog, { herobean: this.hero.value, ...this.commission.value }),
    );
  }

  /** Skips those who have since been given up in a hone or made deputies. */
  private page(step: number) {
    const current = roster();
    const heroes = this.heroIds.flatMap((heroId) => current.find(({ id }) => id === heroId) ?? []);
    const index = heroes.findIndex(({ id }) => id === this.hero.value.id);
    const next = heroes.at((index + step) % heroes.length);
    if (next) this.show(next);
  }
}
