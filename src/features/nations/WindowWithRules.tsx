/*
 * Wraps a window and adds a help button that opens a numbered list of rules above it. All other
 * window props pass straight through, so callers use it like the plain window. Whether the rules
 * are showing is state of this component alone.
 */
import { useSignal } from '@preact/signals';
import { Backdrop, Heading, IconButton, Label, Paper, Pressable, Row, Window, type WindowProps } from '@/ui';
import css from './nations.module.css';

/** A window with a help button, which lays its numbered rules over it until the next tap. */
export function WindowWithRules({ rules, children, ...window }: WindowProps & { rules: readonly string[] }) {
  // Starts false each time the component is mounted, so the rules never open by themselves.
  const isExplaining = useSignal(false);
  const toggle = () => {
    isExplaining.value = !isExplaining.value;
  };
  // The text of a rule is also its row's key, so the rules in one list must differ from each
  // other.
  return (
    <>
      <Window {...window}>
        {children}
        <IconButton name="btn_des" icon="help" label="规则说明" size={80} class={css.help} onClick={toggle} />
      </Window>
      {isExplaining.value && (
        <Backdrop onClick={toggle}>
          <Pressable name="des" onClick={toggle}>
            <Paper width={1120} padding={48} gap={20}>
              <Heading center>规则说明</Heading>
              {rules.map((rule, index) => (
                <Row key={rule} align="start">
                  <Label tone="red" bold width={28}>{`${index + 1}.`}</Label>
                  <Label align="left">{rule}</Label>
                </Row>
              ))}
            </Paper>
          </Pressable>
        </Backdrop>
      )}
    </>
  );
}
