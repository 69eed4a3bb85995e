import { Lang } from './Lang';
import { Markup, type TextValue } from './Markup';
import { Properties } from './Properties';
import type { TextTable } from './parseTable';
import { TextUtils } from './TextUtils';

type TextValues = Readonly<Record<string, TextValue>>;

/** The one way to fetch a text of a table and fill its placeholders. */
export interface Texts {
  /** The text as it stands. A missing key is an error, and shows as nothing. */
  (key: string, values?: TextValues): string;
  /** The text with its bracket markup interpreted. Values stay literal unless they are `Markup`. */
  rich(key: string, values?: TextValues): Markup;
  /** For keys that may be absent. */
  maybe(key: string, values?: TextValues): string | undefined;
}

/** One pass, so that a value which looks like a placeholder is not filled in its turn. */
function fill(template: string, values: TextValues, write: (value: TextValue) => string): string {
  return template.replace(/\$\{([^{}]+)\}/g, (whole, name: string) =>
    Object.hasOwn(values, name) ? write(values[name]) : whole,
  );
}

function fillText(template: string, values: TextValues = {}): string {
  return fill(template, values, (value) => String(value ?? ''));
}

/** The template must be our own: its bracket markup and tags are interpreted. */
export function fillMarkup(template: string, values: TextValues = {}): Markup {
  return Markup.fromSource(fill(TextUtils.interpret(template).source, values, (value) => Markup.of(value).source));
}

function reader(name: string, table: () => TextTable | undefined): Texts {
  // An operator's tables may come with Windows line ends.
  const find = (key: string) => table()?.get(key)?.replace(/\r$/, '');
  const demand = (key: string) => {
    const template = find(key);
    if (template === undefined) console.error(`The table "${name}" has no text "${key}".`);
    return template ?? '';
  };
  return Object.assign((key: string, values?: TextValues) => fillText(demand(key), values), {
    rich: (key: string, values?: TextValues) => fillMarkup(demand(key), values),
    maybe: (key: string, values?: TextValues) => {
      const template = find(key);
      return template === undefined ? undefined : fillText(template, values);
    },
  });
}

/** Safe at module level: the table is looked up at each use. */
export function texts(table: string): Texts {
  return reader(table, () => Lang.instance.getData(table));
}

export function properties(table: string): Texts {
  return reader(table, () => Properties.instance.getData(table));
}
