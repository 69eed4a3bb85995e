/*
 * Lets the player pick one idle hero and sends him to visit a city. `open` takes the city and
 * clears the former choice, `choose` fills it, and `visit` sends both in one request. The grid is
 * shared with the attack picker, so the single id is wrapped in a list for it.
 */
import { signal } from '@preact/signals';
import { FormationManager } from '@/game/formations/FormationManager';
import { isIdle } from '@/game/heroes/availability';
import { worldMap } from '@/game/world/worldMap';
import { request } from '@/net';
import { CityConstants, type HeroBean } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, BaseView, Button, Row, Window } from '@/ui';
import { FighterGrid } from './FighterGrid';
import { MarchTime } from './MarchTime';

const t = texts('ui-battle');
const city = texts('ui-city');

interface VisitData {
  bean: { cityId: number };
}

/** Sends one hero to visit a city. */
export class VisitHeroSeletecdView extends BaseView<VisitData> {
  /**
   * No signal is needed, as nothing drawn depends on the city.
   */
  private cityId = 0;
  private readonly chosenId = signal<number | undefined>(undefined);

  override open({ bean }: VisitData) {
    this.cityId = bean.cityId;
    this.chosenId.value = undefined;
  }

  override render() {
    const chosenId = this.chosenId.value;
    const footer = (
      <Row grow justify="between">
        <MarchTime seconds={CityConstants.CITY_VISIT_TIME} />
        <Button name="btn_visit" onClick={() => this.visit()}>
          寻 访
        </Button>
      </Row>
    );
    return (
      <Window title="出征" size="large" width={1700} footer={footer} onClose={() => this.onClose()}>
        <FighterGrid
          heroes={FormationManager.instance.getPlacedHeroes()}
          chosenIds={chosenId === undefined ? [] : [chosenId]}
          onSelect={(hero) => this.choose(hero)}
        />
      </Window>
    );
  }

  private choose(hero: HeroBean) {
    // A busy hero is passed over and the earlier choice stays. Another idle hero replaces it, and
    // a second click on the same one does not undo it.
    if (isIdle(hero)) this.chosenId.value = hero.id;
  }

  private visit() {
    if (this.chosenId.value === undefined) return this.showMsg(t('未配置将领'));
    ask(request.city_visit(this.cityId, String(this.chosenId.value)), () => {
      this.showMsg(city('city_visit.寻访开始'));
      worldMap.current?.refresh();
    });
    // The window closes without waiting for the reply; the notice and the refresh of the map
    // follow when it comes.
    this.onClose();
  }
}
