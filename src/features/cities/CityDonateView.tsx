/*
 * Shows what the next donation to a city costs and brings, and carries it out. City and donation
 * list live together in one signal, which open fills and each server reply replaces, so that the
 * drawing follows. A donation passes the check of uses, the confirmation and the check of
 * resources before the request goes out. When the uses seem spent or the server refuses, the list
 * is fetched again.
 */
import { signal } from '@preact/signals';
import { requireThing } from '@/game/items/costs';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { worldMap } from '@/game/world/worldMap';
import { request } from '@/net';
import { type CityDonateBean, type CityDonateResponse, ItmeType, MapCityBean, NetConst, present } from '@/protocol';
import { TextUtils, texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { ask, BaseView, Button, Divider, Label, Plate, Row, Spacer, Window } from '@/ui';
import { CostLine } from '@/widgets/items/CostLine';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { CityPainting } from './CityPainting';
import { DonationGains } from './CityWorks';
import css from './cities.module.css';
import { getDonateType, hasUsesLeft } from './cityRules';

const t = texts('ui-city');
const resourceText = texts('ui_resoh');

interface Donations {
  bean: MapCityBean;
  donateList: readonly CityDonateBean[];
}

/** Donations improve the city, and the donor's standing. */
export class CityDonateView extends BaseView<Donations> {
  /**
   * An empty city and list stand in until open is called, so render must cope with there being no
   * option.
   */
  private readonly donations = signal<Donations>({ bean: MapCityBean.create({}), donateList: [] });

  override init() {
    // A refused donation suggests that the known uses are out of date, so they are asked for and
    // taken over.
    this.onRefusal(
      [NetConst.City_donate_Reader],
      () => this.askForUses(),
      (reply) => this.takeUses(reply),
    );
  }

  override open(donations: Donations) {
    this.donations.value = donations;
  }

  override render() {
    const { bean, donateList } = this.donations.value;
    // The option is worked out anew at each drawing, so price and rewards move on with the list.
    const option = getDonateType(donateList);
    return (
      <Window title="捐 献" width={1400} row onClose={() => this.onClose()}>
        <CityPainting city={bean} width={640}>
          <Label class={css.caption} title size="huge" tone="gold">
            {CityInfo.instance.getName(bean.cityId)}
          </Label>
        </CityPainting>
        <Plate grow padding={28} justify="between">
          <DonationGains city={bean} option={option} />
          <Divider />
          <Label tone="dim">捐献奖励：</Label>
          {option && (
            <Row gap={10}>
              <ResourceIcon id={ResourceKeys.merit} size={56} />
              <Label>{`国家贡献 +${option.nationContribution}`}</Label>
              <Spacer />
              <ResourceIcon id={ResourceKeys.legionMoney} size={56} />
              <Label>{`军团贡献 +${option.contribution}`}</Label>
            </Row>
          )}
          <Divider />
          <Row>
            <Label tone="dim">消耗：</Label>
            {option && <CostLine id={option.type} amount={option.count} />}
            <Spacer />
            <Button name="btn_Donate" grey={!donateList.some(hasUsesLeft)} onClick={() => this.donate(option)}>
              捐 献
            </Button>
          </Row>
        </Plate>
      </Window>
    );
  }

  private askForUses() {
    return request.city_getCityDonate(this.donations.value.bean.cityId);
  }

  private takeUses({ cityDonateList }: CityDonateResponse) {
    // Puts a new object in place of the old one, as the signal notices a new value and not a
    // changed field. The city stays as it was.
    this.donations.value = { ...this.donations.value, donateList: present(cityDonateList) };
  }

  private donate(option: CityDonateBean | undefined) {
    if (!option || !hasUsesLeft(option)) {
      // The next day may have begun since they were told.
      return ask(this.askForUses(), (reply) => {
        this.takeUses(reply);
        // The option is chosen again from the new list, because the one passed in belongs to the
        // old.
        const fresh = getDonateType(this.donations.value.donateList);
        if (!fresh || !hasUsesLeft(fresh)) this.showMsg(t('city_donate.捐献次数达到上限'));
        else if (this.shown) this.donate(fresh);
      });
    }
    const item = TextUtils.deleSpace(resourceText(`resource_name.${option.type}`));
    this.confirm(t.rich('city_donate.捐献确认', { item, num: option.count }), () => {
      // Checked after the confirmation, so it is the stock at that moment that counts.
      if (!requireThing(ItmeType.resource, option.type, option.count)) return;
      const { bean } = this.donations.value;
      // A reply without a city keeps the one already shown.
      ask(request.city_donate(bean.cityId, option.type), ({ beans = bean, list }) => {
        this.donations.value = { bean: beans, donateList: present(list) };
        this.showMsg(t('city_donate.捐献成功'));
        // The map draws the city too, and needs the new state.
        worldMap.current?.refresh();
      });
    });
  }
}
