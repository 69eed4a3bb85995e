/*
 * Shows a march duration, given in seconds and formatted by `StringUtil.getTime`, beside an icon
 * and a caption.
 */
import { StringUtil } from '@/rules/text';
import { Glyph, Label, Row } from '@/ui';

export function MarchTime({ seconds }: { seconds: number }) {
  return (
    <Row gap={8}>
      <Glyph icon="time" size={36} tone="gold" />
      <Label tone="dim">行军时间：</Label>
      <Label name="time">{StringUtil.getTime(seconds)}</Label>
    </Row>
  );
}
