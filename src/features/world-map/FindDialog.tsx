/*
 * Lets the player type coordinates or a city's name and glides the world map there. Coordinates
 * are used at once, while a name goes to the server first, which answers with the city's cell.
 * Both ways end in `glideTo`.
 */
import { signal } from '@preact/signals';
import { worldMap } from '@/game/world/worldMap';
import { request } from '@/net';
import { texts } from '@/rules/text';
import { anchorOf, type Cell } from '@/rules/world/MapConst';
import { ask, BaseDialog, Button, Label, Plate, TextInput, Window } from '@/ui';

const t = texts('ui-map');

/**
 * `moveto` takes an anchor, not a cell. Without a current map nothing happens.
 */
function glideTo(cell: Cell) {
  const { x, y } = anchorOf(cell);
  worldMap.current?.moveto(x, y);
}

/** Sends the world map to a cell or to a city by its name. */
export class FindDialog extends BaseDialog {
  private readonly x = signal('');
  private readonly y = signal('');
  private readonly cityName = signal('');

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
    // One check serves both fields, as NaN in either makes the sum NaN. An empty field therefore
    // does nothing, while "12a" is read as 12.
    if (!Number.isFinite(cell.x + cell.y)) return;
    glideTo(cell);
  }

  private btn_searchCity() {
    const name = this.cityName.value;
    ask(request.map_searchCity(name), ({ city }) => {
      // The dialog stays open after a miss, ready for another name.
      if (!city) return this.showMsg(t('找不到城池', { name }));
      // The player may have closed the dialog before the reply came; then the map stays where it
      // is.
      if (!this.shown) return;
      this.onClose();
      glideTo(city);
    });
  }
}
