/*
 * Shows a window with a table of hero results, one item for each hero it is given. The columns sit
 * at module level and turn a result's fields into cells, so the screen only hands its list to the
 * table and hides itself when the window closes.
 */
import { AssetConst } from '@/platform/AssetConst';
import { texts } from '@/rules/text';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';
import { Label, Picture, Row, Screen, Slot, Table, type TableColumn, Tag, Window } from '@/ui';
import type { BattleHeroResult } from './parseReport';

const t = texts('ui-battle');

const COLUMNS: readonly TableColumn<BattleHeroResult>[] = [
  {
    title: '玩家',
    align: 'left',
    width: 350,
    // The attack flag picks both the colour and the text key: true gives a red tag with the 攻
    // text, false a blue one with the 防 text.
    cell: ({ attack, playerName }) => (
      <Row>
        <Tag tone={attack ? 'red' : 'blue'}>{t(attack ? 'battle_result_row.攻' : 'battle_result_row.防')}</Tag>
        <Label truncate>{playerName}</Label>
      </Row>
    ),
  },
  {
    title: '将领',
    align: 'left',
    width: 260,
    cell: ({ iconId, heroName, heroQuality }) => (
      <Row>
        <Slot picture={AssetConst.getHeroUrl(iconId)} quality={heroQuality} size={56} />
        <Label quality={heroQuality} truncate>
          {heroName}
        </Label>
      </Row>
    ),
  },
  { title: '等级', cell: ({ level }) => level },
  {
    title: '名称',
    align: 'left',
    width: 210,
    // A troop id that the manager doesn't know leaves the name blank through the optional
    // chaining, while the picture is still requested by id.
    cell: ({ troopId }) => (
      <Row gap={10}>
        <Picture src={AssetConst.getTroopIdUrl2(troopId)} size={44} />
        {BarracksTypeManager.instance.getTroopType(troopId)?.name}
      </Row>
    ),
  },
  { title: '数量', cell: ({ num }) => num },
  { title: '伤亡', tone: 'red', cell: ({ dead }) => dead },
  { title: '杀敌', tone: 'gold', cell: ({ kill }) => kill },
  { title: '经验', tone: 'green', cell: ({ exp }) => exp },
];

/** How every hero of both sides fared. */
export class BattleResultListView extends Screen {
  readonly layer = 'replay';

  constructor(private readonly herolist: readonly BattleHeroResult[]) {
    super('BattleResultListView');
  }

  override render() {
    return (
      <Window title="战斗详情" size="large" height={920} onClose={() => this.hide()}>
        <Table name="list" label="参战将领" columns={COLUMNS} items={this.herolist} empty="没有参战的将领" />
      </Window>
    );
  }
}
