/*
 * Shows what a visit to a city may bring and leads on to the choice of a hero. This view sends no
 * visit itself; it waits for the reply to one and then closes. Before the hero picker opens,
 * visitObstacle judges the known city. If that finds a hindrance, the city is fetched and judged
 * once more, and the player is told of a hindrance only if it still holds.
 */
import { signal } from '@preact/signals';
import { serverNow } from '@/game/TimeManager';
import { request } from '@/net';
import { ItmeType, MapCityBean, NetConst, present } from '@/protocol';
import { markup, texts } from '@/rules/text';
import { ask, BaseView, Button, Heading, Label, List, openView, PanelConst, Plate, RichText, Row, Window } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { CityPainting } from './CityPainting';
import css from './cities.module.css';
import { visitObstacle } from './cityRules';

const t = texts('ui-city');

/** What a visit to a city may bring. The hero picker sends it. */
export class CityVisitView extends BaseView<{ bean: MapCityBean }> {
  /**
   * Held in a signal, because a fresh city from the server may replace it while the view is open.
   */
  private readonly bean = signal(MapCityBean.create({}));

  override init() {
    // A reply without a city counts as one for this city and closes the view. One for another city
    // leaves it open.
    this.follow(NetConst.City_visit_Reader, ({ beans = this.bean.value }) => {
      if (beans.cityId === this.bean.value.cityId) this.onClose();
    });
  }

  override open({ bean }: { bean: MapCityBean }) {
    this.bean.value = bean;
  }

  override render() {
    const city = this.bean.value;
    const footer = (
      <Row grow align="center" justify="between">
        <RichText text={markup`<color=6a97d0>消耗体力：</color>5`} />
        <Button name="btn_visit" onClick={() => this.visit()}>
          寻 访
        </Button>
      </Row>
    );
    return (
      <Window title="寻访" height={880} footer={footer} onClose={() => this.onClose()}>
        <CityPainting city={city} grow>
          <Label class={css.caption}>派遣部队寻访可能获得神秘神将等丰厚奖励，部队寻访需要消耗体力</Label>
        </CityPainting>
        <Plate height={270} gap={8}>
          <Heading center>可能获得的奖励</Heading>
          <List
            name="list"
            bare
            horizontal
            spread
            items={present(city.visitReward)}
            empty="此城暂无可寻之物"
            render={(id) => <ItemCell id={id} type={ItmeType.item} named />}
          />
        </Plate>
      </Window>
    );
  }

  private visit() {
    const { value: known } = this.bean;
    const chooseHero = (bean: MapCityBean) => openView(PanelConst.VisitHeroSeletecdView, { bean });
    // No obstacle means no request: the picker opens at once with the known city.
    if (!visitObstacle(known, serverNow())) return chooseHero(known);
    // The next day may have begun since the visits were counted.
    ask(request.city_getCityMap(known.cityId), ({ bean = known }) => {
      // Stored before it is judged, so the rewards on screen are fresh even if the visit is not
      // possible.
      this.bean.value = bean;
      const obstacle = visitObstacle(bean, serverNow());
      // The obstacle is the key of the text that explains it. Without one the picker opens, unless
      // the view was closed while the answer was on its way.
      if (obstacle) this.showMsg(t(obstacle));
      else if (this.shown) chooseHero(bean);
    });
  }
}
