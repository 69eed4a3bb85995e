import type { ComponentChildren } from 'preact';
import { Button, Row, TextInput } from '@/ui';
import css from './chat.module.css';
import type { Draft } from './Draft';
import { MESSAGE_LENGTH } from './messages';

/** The input box and its send button. Children stand before the box. */
export function Composer({
  draft,
  onSend,
  children,
}: {
  draft: Draft;
  onSend: () => void;
  children?: ComponentChildren;
}) {
  const submit = () => {
    // Not every phone takes the focus from the box when a button is tapped.
    draft.commit();
    if (!draft.blocked.value) onSend();
  };
  return (
    <Row class={css.composer}>
      {children}
      <TextInput
        name="shuru"
        grow
        placeholder="点击输入(最多60字)"
        maxLength={MESSAGE_LENGTH}
        value={draft.shown.value}
        onChange={(text) => draft.type(text)}
        onCommit={() => draft.commit()}
        onEnter={submit}
      />
      <Button name="btn_send" disabled={draft.blocked.value} onClick={submit}>
        发 送
      </Button>
    </Row>
  );
}
