/*
 * Shows a thing beside the routes by which it can be had, with the open routes on top. Whether a
 * route is open comes from lockOf, whose text serves both as the test and as the notice shown in
 * place of the button. Taking a route closes the dialog and hands its two ids to the navigation.
 */
import { signal } from '@preact/signals';
import type { Item } from '@/game/items/Item';
import { GPS } from '@/game/navigation';
import { Player } from '@/game/player/Player';
import type { ItemRoute } from '@/rules/items/itemget';
import { StringUtil, TextUtils, texts } from '@/rules/text';
import { BaseDialog, Button, Divider, Label, List, Plate, RichText, Window } from '@/ui';
import { DestinationIcon } from '@/widgets/DestinationIcon';
import { ItemCell } from '@/widgets/items/ItemCell';
import { CloseHint } from './CloseHint';

const t = texts('ui_dialog');

/** What must be done before a route can be taken; nothing when it is open. */
function lockOf({ functional }: ItemRoute): string | undefined {
  // A route that names no function is open to everyone.
  if (functional === undefined || Player.instance.IsFunctionalOpenOfid(functional, false)) return undefined;
  // The fallback also covers an empty description. That matters because callers test the result
  // for truth, and an empty text would make a locked route look open.
  return Player.instance.getFunctionalDes(functional) || '未开放';
}

/**
 * The left side: the thing itself, how many the player has and what it does.
 */
function Wanted({ item }: { item: Item }) {
  return (
    <Plate glow width={470} gap={16} padding={36} align="center" justify="center">
      <ItemCell info={item} size={200} plain />
      <Label name="txt_name" size="huge" tone="gold" quality={item.quality} title>
        {item.name}
      </Label>
      <RichText name="txt_num" text={t.rich('GetDialog.拥有数量', { num: StringUtil.getNum(item.num) })} />
      <Divider />
      <RichText name="txt_des" align="center" style={{ textWrap: 'balance' }} text={TextUtils.interpret(item.des)} />
    </Plate>
  );
}

/** Where to get a thing that the player lacks. */
export class GetDialog extends BaseDialog<Item> {
  private readonly item = signal<Item | undefined>(undefined);

  override open(item: Item) {
    this.item.value = item;
  }

  override render() {
    const item = this.item.value;
    if (!item) return null;
    const close = () => this.onClose();
    // A thing without routes gives an empty list.
    const routes = item.getList() ?? [];
    // Two passes keep the given order within each half: with A and C locked, A, B, C, D becomes B,
    // D, A, C.
    const openFirst = [...routes.filter((route) => !lockOf(route)), ...routes.filter(lockOf)];
    return (
      <Window title="获取途径" width={1320} row onClose={close} closeOnPanel footer={<CloseHint onClose={close} />}>
        <Wanted item={item} />
        <List name="list" label="获取途径" grow items={openFirst} render={(route) => this.renderRoute(route)} />
      </Window>
    );
  }

  private renderRoute(route: ItemRoute) {
    // Asked once per row, so the dimmed title and the choice between notice and button can't
    // disagree.
    const lock = lockOf(route);
    return (
      <>
        <DestinationIcon mid={route.mid} size={76} />
        <Label name="txt_title" grow tone={lock ? 'dim' : undefined}>
          {route.title}
        </Label>
        {lock ? (
          <Label name="txt_no" tone="red" size="small">
            {lock}
          </Label>
        ) : (
          <Button name="btn_go" size="small" onClick={() => this.take(route)}>
            前 往
          </Button>
        )}
      </>
    );
  }

  private take({ mid, gid }: ItemRoute) {
    // Closed before navigating, so the dialog doesn't stay over the place the player is led to.
    this.onClose();
    GPS(mid, gid);
  }
}
