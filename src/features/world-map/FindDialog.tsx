import { signal } from '@preact/signals';
import { worldMap } from '@/game/world/worldMap';
import { request } from '@/net';
import { NetConst, type SearchCityResponse } from '@/protocol';
import { texts } from '@/rules/text';
import { anchorOf, type Cell } from '@/rules/world/MapConst';
import { BaseDialog, Button, Label, Plate, TextInput, Window } from '@/ui';

const t = texts('ui-map');

function glideTo(cell: Cell) {
  const { x, y } = anchorOf(cell);
  worldMap.current?.moveto(x, y);
}

/** Sends the world map to a cell or to a city by its name. */
export class FindDialog extends BaseDialog {
  private readonly x = signal('');
  private readonly y = signal('');
  private readonly cityName = signal('');

  override init() {
    this.onSuccess(NetConst.Map_searchCity_Reader, (reply) => this.onMapSearchCityRes(reply));
  }

  override render() {
    const searchXY = () => this.btn_searchXY();
    const searchCity = () => this.btn_searchCity();
    return (
      <Window title="查找城市" size="small" onClose={() => this.onClose()}>
        <Plate row align="center">
          <Label tone="gold">X坐标</Label>
          <TextInput name="t1" label="X坐标" value={this.x} onEnter={searchXY} grow />
          <Label tone="gold">Y坐标</Label>
          <TextInput name="t2" label="Y坐标" value={this.y} onEnter={searchXY} grow />
          <Button name="btn_searchXY" onClick={searchXY}>
            搜 索
          </Button>
        </Plate>
        <Plate row align="center">
          <Label tone="gold">城池名称</Label>
          <TextInput
            name="t3"
            label="城池名称"
            placeholder="如：洛阳"
            value={this.cityName}
            onEnter={searchCity}
            grow
          />
          <Button name="btn_searchCity" onClick={searchCity}>
            搜 索
          </Button>
        </Plate>
      </Window>
    );
  }

  private btn_searchXY() {
    const cell = { x: Number.parseInt(this.x.value, 10), y: Number.parseInt(this.y.value, 10) };
    if (!Number.isFinite(cell.x + cell.y)) return;
    glideTo(cell);
  }

  private btn_searchCity() {
    this.showLoading();
    request.map_searchCity(this.cityName.value);
  }

  private onMapSearchCityRes({ city }: SearchCityResponse) {
    if (!city) {
      this.showMsg(t('找不到城池', { name: this.cityName.value }));
      return;
    }
    this.onClose();
    glideTo(city);
  }
}
