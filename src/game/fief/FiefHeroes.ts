import { mayAnnounce } from '@/game/mayAnnounce';
import { applyToEach } from '@/game/state/applyChange';
import { FieldData } from '@/game/state/FieldData';
import { playerState } from '@/game/state/playerState';
import { gameNet } from '@/net';
import { GeneralConstants, type HeroBean, HeroConstants, type HeroUpdate, NetConst, present } from '@/protocol';
import { DialogConst, guide, MainConst, openDialog } from '@/ui';

/** The part of `FieldManager` that follows heroes as they join, change and leave. */
export class FiefHeroes {
  private readonly data = FieldData.instance;
  /** The last hero won, if he has not been announced. */
  private readonly NewHero = playerState<HeroBean | undefined>(undefined);

  init() {
    gameNet.on(NetConst.HeroUpdate, (push) => this.changeHero(push), this);
  }

  announce() {
    const hero = this.NewHero.value;
    this.NewHero.value = undefined;
    if (!hero || !mayAnnounce() || hero.status === HeroConstants.HERO_STATUS_LEGEION_CAPTIVE) return;
    const isCaptive = hero.status === HeroConstants.HERO_STATUS_MY_CAPTIVE;
    openDialog(isCaptive ? DialogConst.GetCaptiveDialog : DialogConst.GetHeroDialog, { hero });
  }

  /** He may be in another fief than the one in view, which is where newcomers go. */
  private changeHero({ herBean: hero, updateType }: HeroUpdate) {
    const { fields, curFiefDataBean } = this.data;
    const holder = fields.value.find(({ heros }) => present(heros).some(({ id }) => id === hero?.id));
    const { fief, heros } = holder ?? curFiefDataBean ?? {};
    if (!hero || !fief) return;
    this.data.change(fief.fiefId, { heros: applyToEach(present(heros), updateType, hero, ({ id }) => id) });
    if (updateType !== GeneralConstants.ADD_CHANGE_TYPE || guide.running) return;
    this.NewHero.value = hero;
    // A hero won in a battle waits for the battle's result, which would otherwise be given away.
    if (!MainConst.isJoinBattleView) this.announce();
  }
}
