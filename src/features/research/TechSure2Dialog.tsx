/*
 * Lists the effect of a technology at every level that has a rule, and marks the row of the level
 * the player has reached. Opening stores the technology; render fetches the rules of its type from
 * TechManager, orders them and passes them to the table. Nothing can be changed from here.
 */
import { signal } from '@preact/signals';
import type { Tech } from '@/game/tech/Tech';
import { TechManager } from '@/game/tech/TechManager';
import { AssetConst } from '@/platform/AssetConst';
import type { TechDataBean } from '@/protocol';
import { TechInfo } from '@/rules/tech/TechInfo';
import { BaseDialog, Label, Picture, Plate, RichText, Row, Table, type TableColumn, Window } from '@/ui';

/**
 * The first column counts rows and doesn't read the level, so it agrees with the level as long as
 * the sorted rules start at 1 and have no gap.
 */
const COLUMNS: TableColumn<TechDataBean>[] = [
  { title: '等级', width: 180, cell: (_, index) => `${index + 1}.` },
  { title: '效果', cell: ({ type, funcValue }) => <RichText text={TechInfo.instance.getEffect(type, funcValue)} /> },
];

/** A technology, level by level. */
export class TechSure2Dialog extends BaseDialog<{ tech: Tech }> {
  private readonly tech = signal<Tech | undefined>(undefined);

  override open({ tech }: { tech: Tech }) {
    this.tech.value = tech;
  }

  override render() {
    const tech = this.tech.value;
    if (!tech) return null;
    const { bean } = tech;
    // The values are spread into a new array, so sorting leaves the manager's collection as it is.
    // A type without rules gives an empty table.
    const rules = [...(TechManager.instance.getRuleType(bean.type)?.values() ?? [])].sort((a, b) => a.level - b.level);
    return (
      <Window title="属性详情" width={900} height={860} onClose={() => this.onClose()} closeOnBackdrop>
        <Row justify="center">
          <Picture src={AssetConst.getTechIdUrl(bean.type)} size={88} />
          <Label size="huge" tone="gold" title>
            {tech.type.name}
          </Label>
        </Row>
        <Plate grow padding={12}>
          <Table
            name="list"
            label="属性详情"
            columns={COLUMNS}
            items={rules}
            selected={({ level }) => level === bean.level}
          />
        </Plate>
      </Window>
    );
  }
}
