/*
 * Draws the head of a legion's page from a single LegionBean, laid over a picture of the camp. It
 * keeps no state and does not rename anything itself: the button just calls onRename, and a new
 * name appears when the caller passes a changed record. The leader's name comes with the record,
 * while the nation is given by id and needs NationInfo for its name and AssetConst for its icon.
 */
import { NationInfo } from '@/game/nations/NationInfo';
import { AssetConst } from '@/platform/AssetConst';
import type { LegionBean } from '@/protocol';
import { markup, texts } from '@/rules/text';
import { Button, Column, Label, Picture, ProgressBar, RichText, Row } from '@/ui';
import css from './legions.module.css';

const t = texts('ui_legion');

/**
 * Exported so that a legion's name can be written with the same marks elsewhere. The quoted key
 * has to match the slot in the text entry, dot included.
 */
export const displayName = ({ name }: LegionBean) => t('ui_legion.符号标示的军团名称', { 'legion.name': name });

/** Who a legion is, over a picture of its camp. */
export function LegionBanner({ legion, onRename }: { legion: LegionBean; onRename: () => void }) {
  const { level, exp, maxExp, nationId, leaderName } = legion;
  return (
    <div class={css.banner}>
      <Picture path="scene/legion" fit="cover" class={css.camp} />
      <Row class={css.identity} gap={28} align="center">
        <Picture src={AssetConst.getNationIconUrl(nationId)} size={170} />
        <Column gap={12} grow>
          <Row align="center" gap={4}>
            <Label name="txt_legion_name" size="huge" tone="gold" bold outlined>
              {displayName(legion)}
            </Label>
            <Button name="btn_ChangeLegionName" kind="dark" size="small" onClick={onRename}>
              改名
            </Button>
          </Row>
          <Row align="center">
            <Label name="txt_lv" bold outlined>{`${level}级`}</Label>
            <ProgressBar name="bar_exp" label="军团经验" tone="gold" width={420} value={exp} max={maxExp} caption />
          </Row>
          <RichText name="txt_legion_king" outlined text={markup`军团长：<color=#ebc80e>${leaderName}</color>`} />
          <RichText
            name="txt_nation"
            outlined
            text={markup`所属国家：<color=#ebc80e>${NationInfo.instance.getName(nationId)}</color>`}
          />
        </Column>
      </Row>
    </div>
  );
}
