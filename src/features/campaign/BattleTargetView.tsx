import { Player } from '@/game/player/Player';
import { AssetConst } from '@/platform/AssetConst';
import { eventType } from '@/protocol';
import { FightInfo } from '@/rules/battle/FightInfo';
import { BaseView, Column, Glyph, Grid, Label, Picture, Row, Window } from '@/ui';
import { TARGETS } from './targets';

const player = Player.instance;

function TargetCard({ id }: { id: number }) {
  const feature = FightInfo.getBattleTargetLevel(id);
  const isOpen = player.IsFunctionalOpenOfid(feature, false);
  return (
    <>
      <Picture src={AssetConst.getBattleTarget(id)} size={146} grey={!isOpen} />
      <Column grow gap={isOpen ? 8 : 4}>
        <Row justify="between">
          <Label title size="huge" tone={isOpen ? 'gold' : 'dim'}>
            {FightInfo.getBattleTargetTitle(id)}
          </Label>
          {isOpen ? (
            <Label color="#EBC80E" style={{ fontSize: '26px' }}>
              {FightInfo.getBattleTargetRate(id)}
            </Label>
          ) : (
            <Glyph icon="lock" size={44} tone="dim" />
          )}
        </Row>
        <Label size="small" tone="dim">
          {FightInfo.getBattleTargetDesc(id)}
        </Label>
        {!isOpen && (
          <Label color="#eb0e0e" style={{ fontSize: '40px', lineHeight: 1 }}>
            {player.getFunctionalDes(feature)}
          </Label>
        )}
      </Column>
    </>
  );
}

/** The places where the player can go to fight. */
export class BattleTargetView extends BaseView {
  override init() {
    this.on(eventType.goOpenFunctional, () => this.onClose());
  }

  override render() {
    return (
      <Window title="出征" size="large" onClose={() => this.onClose()}>
        <Grid
          name="list"
          label="出征目标"
          columns={2}
          items={FightInfo.getBattleTargetIds()}
          onSelect={(id) => this.choose(id)}
          render={(id) => <TargetCard id={id} />}
        />
      </Window>
    );
  }

  private choose(id: number) {
    const target = TARGETS[id];
    if (!target) return;
    const isOpen = target.feature === undefined || player.IsFunctionalOpenOfid(target.feature);
    if (isOpen) target.start();
    if (isOpen || !target.staysWhenLocked) this.onClose();
  }
}
