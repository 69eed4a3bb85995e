import { Mark, Table, type TableColumn } from '@/ui';

/** One effect of a building, written out for two levels. */
export interface EffectLine {
  readonly name: string;
  readonly before: string;
  readonly after: string;
}

interface Props {
  lines: readonly EffectLine[] | undefined;
  /** Above the effects' names, the old values and the new ones. */
  titles: readonly [string, string, string];
  empty?: string;
}

/** What a level of a building changes. */
export function EffectTable({ lines, titles: [name, before, after], empty }: Props) {
  const columns: TableColumn<EffectLine>[] = [
    { title: name, cell: (line) => line.name, align: 'left' },
    { title: before, cell: (line) => line.before, width: 180 },
    { title: '', cell: () => <Mark icon="right" />, width: 44, tone: 'dim' },
    { title: after, cell: (line) => line.after, width: 180, tone: 'green' },
  ];
  return <Table name="effects" label="建筑效果" items={lines} columns={columns} empty={empty} />;
}
