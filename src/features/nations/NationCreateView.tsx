/*
 * Runs the founding screen: a ring of nations to choose from above a panel that moves from
 * donations to the founding button and then to the invasion countdown. The opening page fills two
 * signals, one feeding the ring and the founding check, the other the progress panel. Donations
 * and the founding reply replace only the second, so the ring stays put under them, while a
 * refusal fetches a new page for both. The ring's centre card decides which nation gets founded.
 * Arrows for donations live in a list of their own and leave it when they land.
 */
import { signal } from '@preact/signals';
import { payWithItem } from '@/game/items/buyAndUse';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { CreateNationResponse, type DonationBean, ItmeType, NetConst, present } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { anchors, ask, BaseView, Button, Column, DialogConst, Label, openDialog, Plate } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { DonationArrow, type Flight } from './DonationArrow';
import { Donations } from './Donations';
import { FoundingRewards, InvasionCountdown } from './FoundingPanels';
import { foundingObstacle } from './founding';
import { NationCarousel } from './NationCarousel';
import { Turntable } from './Turntable';
import { WindowWithRules } from './WindowWithRules';

const t = texts('ui-nation');

/**
 * One id serves the picture beside the button and the item that is paid, so the two cannot drift
 * apart.
 */
const SEAL = 'yuxi';
const OPENING_TURN_MS = 700;
/** Lets the ring be drawn once, so that its first turn is seen. */
const OPENING_DELAY_MS = 50;
const RULES = [
  '军团占领都城后，军团成员可向都城捐献建国物资。',
  '物资齐备后，军团长可消耗玉玺开启建国。',
  '发起者所在军团的全体成员都将参与建国。',
  '建国期间，义军会入侵军团的城池；未参与的玩家也可攻打都城，阻止建国。',
  '坚守都城3天即建国成功，参与者均有封赏，君主所得尤为丰厚。',
];

/** From the first donation to the last invasion of a legion that founds a nation. */
export class NationCreateView extends BaseView<CreateNationResponse> {
  /** The ring keeps to it: the reply to an order tells of the donations and of the founding only. */
  private readonly firstPage = signal(CreateNationResponse.create());
  /**
   * What the progress panel draws. It starts out equal to firstPage and then moves ahead of it
   * with each donation and with the founding reply.
   */
  private readonly page = signal(CreateNationResponse.create());
  /**
   * Shared with the carousel, which is handed this same object; found() reads the chosen nation
   * from it. Its timers run on the view's scope.
   */
  private readonly ring = new Turntable(this.scope);
  private readonly flights = signal<readonly Flight[]>([]);
  /**
   * Raised before each use, so two arrows for the same item still get different keys and animate
   * apart.
   */
  private lastFlightId = 0;

  /** The whole legion donates. */
  override init() {
    // The counts on screen may be out of date when an order is refused, so a fresh page replaces
    // both signals.
    this.onRefusal(
      [NetConst.Nation_donation_Reader, NetConst.Nation_create_Reader],
      () => request.nation_createPage(),
      (page) => this.show(page),
    );
  }

  override open(page: CreateNationResponse) {
    // Must come before the search below, because the nations getter reads firstPage.
    this.show(page);
    // The index counts from the sliced list, which is also how the ring counts. A player of the
    // default realm is not in it, so -1 becomes 0 and the ring stays at the first card.
    const own = this.nations.findIndex(({ nationId }) => nationId === Player.instance.getBean().nationId);
    this.scope.after(OPENING_DELAY_MS, () => this.ring.turnTo(Math.max(own, 0), OPENING_TURN_MS));
  }

  override render() {
    return (
      <>
        <WindowWithRules title="建国" size="full" row rules={RULES} onClose={() => this.onClose()}>
          <Column grow gap={20}>
            <NationCarousel nations={this.nations} page={this.firstPage.value} ring={this.ring} />
            <Column height={264}>{this.renderProgress()}</Column>
          </Column>
          <FoundingRewards />
        </WindowWithRules>
        {this.flights.value.map((flight) => (
          <DonationArrow key={flight.id} flight={flight} onLanded={() => this.land(flight)} />
        ))}
      </>
    );
  }

  private show(page: CreateNationResponse) {
    this.firstPage.value = page;
    this.page.value = page;
  }

  /** The first nation is the default realm, which nobody founds. */
  private get nations() {
    // With nations 0, 1 and 2 sent, the list is 1 and 2, and ring position 0 stands for nation 1.
    // Every index passed to the ring must come from this list, not from allNation.
    return present(this.firstPage.value.allNation?.slice(1));
  }

  private renderProgress() {
    const page = this.page.value;
    // A founding under way wins over the donation lines, whatever their counts.
    if (page.myCreateNation) return <InvasionCountdown page={page} />;
    const lines = present(page.donationList);
    // One short line is enough to keep the donations up: 100 of 100 beside 40 of 50 still shows
    // them, and 50 of 50 brings the founding button.
    if (lines.some(({ count, max }) => count < max))
      return <Donations lines={lines} onDonated={(line) => this.onDonated(line)} />;
    return (
      <Plate name="create" glow grow row align="center" justify="center" gap={56}>
        <ItemCell id={SEAL} size={150} named />
        <Column align="center">
          <Button name="btn_create" size="large" onClick={() => this.found()}>
            开启建国
          </Button>
          <Label tone="dim">军团长可开启建国</Label>
        </Column>
      </Plate>
    );
  }

  private onDonated(donated: DonationBean) {
    const from = anchors.rect(`NationCreateView/sp_${donated.itemId}`);
    const to = anchors.rect('NationCreateView/list');
    // If either anchor is not on screen, only the arrow is dropped; the new count below is still
    // stored.
    if (from && to) this.flights.value = [...this.flights.value, { id: ++this.lastFlightId, from, to }];
    const page = this.page.value;
    // The donated line takes the place of the one with the same itemId, and the others keep their
    // order. A new page object is needed for the signal to notice the change.
    const donationList = present(page.donationList).map((line) => (line.itemId === donated.itemId ? donated : line));
    this.page.value = CreateNationResponse.create({ ...page, donationList });
  }

  private land(flight: Flight) {
    // Compared by identity, since several arrows can be in the air and may land in another order
    // than they started.
    this.flights.value = this.flights.value.filter((other) => other !== flight);
  }

  private found() {
    // The position may lie outside the list; cardAt wraps it, so position 7 among 5 nations gives
    // index 2. An empty list gives undefined, which ends the method below.
    const nation = this.ring.cardAt(this.nations);
    const seal = ItemTypeManager.instance.getType(SEAL);
    if (!nation || !seal) return;
    // Checked before the dialog opens, so a player who may not found the nation is told why and
    // never gets to the payment.
    const obstacle = foundingObstacle(nation, this.firstPage.value, Player.instance.getBean());
    if (obstacle) return this.showMsg(t(obstacle, { city_name: CityInfo.instance.getName(nation.capitalCityId) }));
    openDialog(DialogConst.SpDialog, {
      title: t('nation_create.建国标题'),
      icon: seal.icon,
      itemType: ItmeType.item,
      txt: t.rich('nation_create.建国提示'),
      // The order is sent from the callback of payWithItem, not beside it, so that the payment
      // step comes first.
      fun: () =>
        payWithItem(seal, () =>
          ask(request.nation_create(nation.capitalCityId), (reply) => {
            // Once the reply carries myCreateNation, the panel turns into the countdown.
            this.page.value = reply;
          }),
        ),
    });
  }
}
