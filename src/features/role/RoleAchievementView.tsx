/*
 * Lists the buffs in a grid with their remaining time, and opens a choice of items for the
 * selected one. The selection belongs to the parent, which passes it in and hears of changes
 * through onSelect. The item picked in the dialog goes to startBuff.
 */
import { PlayerBuffer } from '@/game/player/PlayerBuffer';
import { secondsUntil } from '@/game/TimeManager';
import { AssetConst } from '@/platform/AssetConst';
import { StringUtil, texts } from '@/rules/text';
import { Button, Column, DialogConst, everySecond, Grid, Label, openDialog, Picture, Row } from '@/ui';
import { BUFFER_CONSTANTS, type BuffKind, startBuff } from './buffs';

const t = texts('ui_role');
const names = texts('language_role');

function BuffRow({ type }: { type: number }) {
  // The time left is worked out during render, so the row has to redraw as the clock runs.
  everySecond();
  // A buff that the player doesn't have gets the end time 0, long past, and so reads as inactive.
  const endTime = PlayerBuffer.instance.getBuffer(type)?.endTime ?? 0;
  const secondsLeft = secondsUntil(endTime);
  const isActive = secondsLeft > 0;
  return (
    <>
      <Picture src={AssetConst.getBuffHalf(type)} size={76} />
      <Label grow bold>
        {names(`Buffer.${type}`)}
      </Label>
      <Label name="txt_time" tone={isActive ? 'green' : 'red'}>
        {isActive ? StringUtil.getTime(secondsLeft) : t('ui_role.未激活')}
      </Label>
    </>
  );
}

/** The status page: every buff that an item can start, with the time that it has left. */
export function RoleAchievementView({
  selected,
  onSelect,
}: {
  /**
   * While this is undefined, the button does nothing.
   */
  selected?: BuffKind;
  onSelect: (buff: BuffKind) => void;
}) {
  // The items are fetched at the press of the button, not when the page is drawn. The callback
  // holds on to the type of the buff that was selected then.
  const chooseItem = ({ type, items }: BuffKind) =>
    openDialog(DialogConst.UseItemBuffDialog, { items: items(), fun1: (item) => startBuff(type, item) });
  return (
    <Column grow gap={8}>
      <Grid
        name="list"
        label="状态"
        columns={2}
        gap={10}
        items={BUFFER_CONSTANTS}
        selected={(buff) => buff === selected}
        onSelect={onSelect}
        render={({ type }) => <BuffRow type={type} />}
      />
      <Row justify="center">
        <Button name="btn_use" onClick={() => selected && chooseItem(selected)}>
          使用道具
        </Button>
      </Row>
    </Column>
  );
}
