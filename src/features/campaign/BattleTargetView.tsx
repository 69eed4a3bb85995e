/*
 * Draws the menu of battles as a grid of cards and starts the one that is picked. FightInfo
 * supplies the ids, texts and the feature that unlocks each card, while TARGETS holds what a click
 * does. A card only shows whether it is open; the decision on a click is made anew in choose.
 */
import { Player } from '@/game/player/Player';
import { AssetConst } from '@/platform/AssetConst';
import { FightInfo } from '@/rules/battle/FightInfo';
import { BaseView, Column, Grid, Label, Picture, Row, Slot, Window } from '@/ui';
import css from './campaign.module.css';
import { TARGETS } from './targets';

const player = Player.instance;

function TargetCard({ id }: { id: number }) {
  // This feature id governs the card's look, but choose goes by the one in TARGETS, so a change to
  // either has to be matched in the other.
  const feature = FightInfo.getBattleTargetLevel(id);
  const isOpen = player.IsFunctionalOpenOfid(feature, false);
  return (
    <div class={css.target}>
      <Picture path={`campaign/target${id}`} grey={!isOpen} class={css.vista} />
      {!isOpen && <Slot icon="lock" size={96} class={css.lock} />}
      <Column gap={4} align="center" class={css.legend}>
        <Row gap={12}>
          <Picture src={AssetConst.getBattleTarget(id)} size={76} grey={!isOpen} />
          <Label title size="huge" tone={isOpen ? 'gold' : 'dim'} outlined>
            {FightInfo.getBattleTargetTitle(id)}
          </Label>
        </Row>
        <Label size="small" align="center">
          {FightInfo.getBattleTargetDesc(id)}
        </Label>
        {isOpen ? (
          <Label color="#EBC80E" class={css.rate}>
            {FightInfo.getBattleTargetRate(id)}
          </Label>
        ) : (
          <Label color="#eb0e0e" align="center" class={css.condition}>
            {player.getFunctionalDes(feature)}
          </Label>
        )}
      </Column>
    </div>
  );
}

/** The menu of battles. */
export class BattleTargetView extends BaseView {
  override render() {
    return (
      <Window title="出征" size="full" onClose={() => this.onClose()}>
        <Grid
          name="list"
          label="出征目标"
          bare
          columns={4}
          items={FightInfo.getBattleTargetIds()}
          onSelect={(id) => this.choose(id)}
          render={(id) => <TargetCard id={id} />}
        />
      </Window>
    );
  }

  private choose(id: number) {
    const target = TARGETS[id];
    // An id without an entry in TARGETS does nothing and leaves the menu open.
    if (!target) return;
    // A target without a feature is open to everyone.
    const isOpen = target.feature === undefined || player.IsFunctionalOpenOfid(target.feature);
    if (isOpen) target.start();
    // Closes after a start, and also after a click on a locked target, unless that target asks to
    // stay.
    if (isOpen || !target.staysWhenLocked) this.onClose();
  }
}
