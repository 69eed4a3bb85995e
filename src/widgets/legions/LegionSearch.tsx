/*
 * Binds a text box and a button to the browser's signals, which hold all the state.
 */
import { Button, Row, TextInput } from '@/ui';
import type { LegionBrowser } from './LegionBrowser';

/** The search box of a list of legions. */
export function LegionSearch({ browser }: { browser: LegionBrowser }) {
  // Enter isn't held back by the button's `disabled`; `search` itself returns early while
  // `canSearch` is false.
  return (
    <Row name="find">
      <TextInput
        name="input_find"
        label="军团名称"
        placeholder="输入军团名称"
        width={360}
        value={browser.input.value}
        onChange={(text) => browser.edit(text)}
        onEnter={() => browser.search()}
      />
      <Button
        name="btn_find"
        kind="dark"
        icon="search"
        disabled={!browser.canSearch.value}
        onClick={() => browser.search()}
      >
        搜 索
      </Button>
    </Row>
  );
}
