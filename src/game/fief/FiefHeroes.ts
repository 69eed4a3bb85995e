import { mayAnnounce } from '@/game/mayAnnounce';
import { onOtherPlayer } from '@/game/snapshot';
import { applyToEach } from '@/game/state/applyChange';
import { FieldData, fiefIdOf } from '@/game/state/FieldData';
import { gameNet } from '@/net';
import {
  GeneralConstants,
  type HeroBean,
  HeroConstants,
  type HeroListResponse,
  type HeroUpdate,
  NetConst,
  OK_DEFAULT,
  type PersuadeResponse,
} from '@/protocol';
import { texts } from '@/rules/text';
import { DialogConst, DialogCtrl, guide, MainConst, openDialog, replyHandler, toastRefusal } from '@/ui';

const t = texts('ui-hero');

const tellPersuasion = replyHandler(({ result, flee }: PersuadeResponse) => {
  const failure = flee ? 'hero_capture.武将逃脱' : 'hero_capture.劝降失败';
  DialogCtrl.instance.showMsg(t(result ? 'hero_capture.劝降成功' : failure));
});

/** The part of `FieldManager` that follows heroes as they join, change and leave. */
export class FiefHeroes {
  private readonly data = FieldData.instance;
  /** The last hero added and not yet announced. */
  private NewHero: HeroBean | undefined;

  init() {
    onOtherPlayer(this, () => {
      this.NewHero = undefined;
    });
    gameNet.on(NetConst.HeroUpdate, (push) => this.changeHero(push), this);
    gameNet.on(NetConst.Hero_getPlayerHeros_Reader, (reply) => this.takeHeros(reply), this);
    gameNet.on(NetConst.Hero_persuadeLegionHero_Reader, tellPersuasion, this);
    gameNet.on(NetConst.Hero_persuadeHero_Reader, tellPersuasion, this);
  }

  announce() {
    const hero = this.NewHero;
    this.NewHero = undefined;
    if (!hero || !mayAnnounce() || hero.status === HeroConstants.HERO_STATUS_LEGEION_CAPTIVE) return;
    const isCaptive = hero.status === HeroConstants.HERO_STATUS_MY_CAPTIVE;
    openDialog(isCaptive ? DialogConst.GetCaptiveDialog : DialogConst.GetHeroDialog, { hero });
  }

  private changeHero({ herBean: hero, updateType }: HeroUpdate) {
    if (!hero || !this.data.curFiefDataBean) return;
    this.data.change(this.data.lastId.value, { heros: applyToEach(this.data.heros, updateType, hero, ({ id }) => id) });
    if (updateType !== GeneralConstants.ADD_CHANGE_TYPE) return;
    this.NewHero = hero;
    // A hero won in a battle waits for the battle's result, which would otherwise be given away.
    if (!guide.running && !MainConst.isJoinBattleView) this.announce();
  }

  private takeHeros(reply: HeroListResponse) {
    if (reply.ok !== OK_DEFAULT) return toastRefusal(reply);
    const fief = this.data.curFiefDataBean ?? this.data.fields.value[0];
    const fiefId = fief && fiefIdOf(fief);
    if (fiefId !== undefined) this.data.change(fiefId, { heros: reply.heros });
  }
}
