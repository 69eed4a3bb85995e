/*
 * Shows a number of held cities beside a city glyph, for the legion's city list and log.
 */
import { markup } from '@/rules/text';
import { Glyph, RichText, Row } from '@/ui';

export function CityCount({ count }: { count: number }) {
  return (
    <Row gap={10}>
      <Glyph icon="city" size={44} tone="gold" />
      <RichText name="txt_num" text={markup`<color=#6A97D0>军团占领城池：</color>${count}`} />
    </Row>
  );
}
