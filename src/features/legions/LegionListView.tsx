/*
 * Lists legions with a button to apply to each, and leads to the dialog for founding one.
 * LegionBrowser holds the list and its mode: open() has it load, the search field and the switch
 * button act on it, and its listProps fill the table. The view itself remembers just the
 * applications that were accepted since, so that their buttons go dim without another fetch.
 */
import { signal } from '@preact/signals';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import type { LegionBean } from '@/protocol';
import { markup, texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import {
  ask,
  BaseView,
  Button,
  DialogConst,
  Label,
  openDialog,
  Plate,
  RichText,
  Row,
  Spacer,
  Table,
  type TableColumn,
  Window,
} from '@/ui';
import { LegionBrowser } from '@/widgets/legions/LegionBrowser';
import { LegionName } from '@/widgets/legions/LegionName';
import { LegionSearch } from '@/widgets/legions/LegionSearch';
import { Poster, WIDTH_WITH_POSTER } from '@/widgets/Poster';
import { isRecruiting } from './legionRules';

const t = texts('ui_legion');

/** For a lord without a legion: those that he can apply to, and the way to found his own. */
export class LegionListView extends BaseView {
  private readonly browser = new LegionBrowser();
  /** By record, not by id: a list fetched again says for itself where the player has applied. */
  private readonly applied = signal<readonly LegionBean[]>([]);

  /**
   * Built once for the view, but the cells read the applications whenever they are drawn, so the
   * buttons keep up.
   */
  private readonly columns: TableColumn<LegionBean>[] = [
    { title: '军团名称', width: 430, align: 'left', cell: (legion) => <LegionName legion={legion} flagged /> },
    { title: '城池', cell: ({ cityNum }) => cityNum },
    {
      title: '成员',
      cell: ({ currMember, maxMember }) => (
        <RichText text={markup`<color=#18eb0e>${currMember}</color>/${maxMember}`} />
      ),
    },
    { title: '军团城池', cell: ({ leaderCityId }) => CityInfo.instance.getName(leaderCityId) },
    {
      title: '状态',
      cell: (legion) => (
        <Button name="btn_apply" size="small" disabled={!this.canApply(legion)} onClick={() => this.apply(legion)}>
          申 请
        </Button>
      ),
    },
  ];

  override open() {
    this.browser.load();
  }

  override render() {
    const { browser } = this;
    // The switch names the mode it leads to: while the player's own city is listed, it offers the
    // whole nation.
    const isMyCity = browser.isMyCity.value;
    const footer = (
      <Row grow align="center">
        <LegionSearch browser={browser} />
        <Spacer />
        <Button name="btn_switch" kind="lacquer" onClick={() => browser.switchMode()}>
          {t(isMyCity ? 'legion_list_btn.本国军团' : 'legion_list_btn.本城军团')}
        </Button>
        <Button name="btn_createrlegion" onClick={() => openDialog(DialogConst.CreaterLegionDialog)}>
          创建军团
        </Button>
      </Row>
    );
    return (
      <Window
        title="军团列表"
        size="large"
        width={WIDTH_WITH_POSTER}
        row
        onClose={() => this.onClose()}
        footer={footer}
      >
        <Poster scenery="scene/muster" motto="与子同袍">
          <Label size="small">加入军团，共取天下城池</Label>
        </Poster>
        <Plate grow>
          <Table name="list" label="军团" columns={this.columns} {...browser.listProps} />
        </Plate>
      </Window>
    );
  }

  private canApply(legion: LegionBean): boolean {
    // The record's own aapply tells of applications known when it was fetched, and the applied
    // list adds those made since. includes() compares by identity, so a record fetched anew relies
    // on its aapply alone.
    return isRecruiting(legion) && !legion.aapply && !this.applied.value.includes(legion);
  }

  private apply(legion: LegionBean) {
    // A legion led from another city keeps its button, and the click explains the refusal without
    // sending anything.
    if (legion.leaderCityId !== Player.instance.getBean().cityId) {
      this.showMsg(t('不在当前城市'));
      return;
    }
    ask(request.legion_apply(legion.id), () => {
      // Runs on the answer, so an application that fails leaves the button usable. The array is
      // replaced and not pushed to, because a signal notices only a new value.
      this.applied.value = [...this.applied.value, legion];
      this.showMsg(t('legion_list.申请加入军团成功提示', { legion: legion.name }));
    });
  }
}
