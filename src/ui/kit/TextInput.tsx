import { useLayoutEffect, useRef } from 'preact/hooks';
import { type BoundProps, bound } from './bound';
import { type BoxProps, box, classes } from './box';
import css from './fields.module.css';
import { useRedraw } from './useRedraw';

interface TextFieldProps extends BoxProps, BoundProps<string> {
  /** The accessible name; the placeholder serves when it is absent. */
  label?: string;
  placeholder?: string;
  maxLength?: number;
  disabled?: boolean;
  /** Editing has ended: the field lost the focus or, in a one-line field, Enter was pressed. */
  onCommit?: (text: string) => void;
}

interface TextInputProps extends TextFieldProps {
  password?: boolean;
  /** For a password that is not the account's: keeps the browser from filling in the one that it has saved. */
  autocomplete?: 'new-password';
  /** Digits only. */
  numeric?: boolean;
  onEnter?: (text: string) => void;
}

/** Safari ends a composition before the Enter that ended it arrives, and marks that key with this code. */
const IME_KEY_CODE = 229;

function cleaned(text: string, { numeric, maxLength }: TextInputProps): string {
  const allowed = numeric ? text.normalize('NFKC').replace(/\D/g, '') : text;
  return maxLength === undefined ? allowed : allowed.slice(0, maxLength).replace(/[\ud800-\udbff]$/, '');
}

/** While an IME composes, the text belongs to it: nothing is reported, and no render writes to the field. */
function useTextField<Field extends HTMLInputElement | HTMLTextAreaElement>(props: TextInputProps) {
  const [text, change] = bound(props);
  const ref = useRef<Field>(null);
  const composing = useRef(false);
  const redraw = useRedraw();
  const typed = () => cleaned(ref.current?.value ?? '', props);
  const report = () => {
    if (composing.current) return;
    change(typed());
    redraw();
  };

  useLayoutEffect(() => {
    const field = ref.current;
    if (!field) return;
    if (!composing.current && field.value !== text) field.value = text;
    const compose = (event: Event) => {
      composing.current = event.type === 'compositionstart';
      report();
    };
    field.addEventListener('compositionstart', compose);
    field.addEventListener('compositionend', compose);
    return () => {
      field.removeEventListener('compositionstart', compose);
      field.removeEventListener('compositionend', compose);
    };
  });

  const attributes = {
    ref,
    'aria-label': props.label ?? props.placeholder,
    placeholder: props.placeholder,
    maxLength: props.maxLength,
    disabled: props.disabled,
    autocomplete: props.autocomplete ?? 'off',
    spellcheck: false,
    onInput: report,
    onBlur: () => props.onCommit?.(typed()),
  };
  return { attributes, composing, typed };
}

export function TextInput(props: TextInputProps) {
  const { attributes, composing, typed } = useTextField<HTMLInputElement>(props);
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' || composing.current || event.isComposing || event.keyCode === IME_KEY_CODE) return;
    props.onCommit?.(typed());
    props.onEnter?.(typed());
  };
  return (
    <input
      {...box(props, css.field)}
      {...attributes}
      {...(props.password ? { type: 'password' } : { type: 'text' })}
      inputMode={props.numeric ? 'numeric' : undefined}
      // A phone's keyboard would begin the name of an account with a capital.
      autocapitalize="none"
      autocorrect="off"
      onKeyDown={onKeyDown}
    />
  );
}

export function TextArea(props: TextFieldProps & { rows?: number }) {
  const { attributes } = useTextField<HTMLTextAreaElement>(props);
  return <textarea {...box(props, classes(css.field, css.area))} {...attributes} rows={props.rows ?? 4} />;
}
