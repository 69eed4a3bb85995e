import type { EquipType } from '@/rules/tables/EquipType';
import { Column, Label } from '@/ui';
import { t } from './wording';

/** The odds of an advance, and why a strengthened piece seems to lose by it. */
export function AdvanceTerms({ type: { changeBean } }: { type: EquipType }) {
  return (
    <Column gap={0}>
      <Label tone="gold">{t('ui_advance.进阶成功率', { rate: changeBean?.rate ?? 0 })}</Label>
      {changeBean && (
        <Label size="small" tone="dim">
          预览为基础属性，强化等级将会保留
        </Label>
      )}
    </Column>
  );
}
