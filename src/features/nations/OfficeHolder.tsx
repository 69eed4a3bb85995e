/*
 * Draws one office as a banner, a portrait and a name, in a filled and a vacant form. The holder's
 * name alone picks the form: without it the picture is ignored, a grey figure stands in and the
 * label reads as vacant.
 */
import { AssetConst } from '@/platform/AssetConst';
import { texts } from '@/rules/text';
import { Column, Label, Slot } from '@/ui';
import css from './nations.module.css';

const t = texts('ui-nation');

/**
 * The stored icon has to be turned into a picture number before it can be made into an address.
 */
export const lordFace = (icon: number) => AssetConst.getPlayerIconUrl(AssetConst.getPlayerIconNum(icon));

interface OfficeHolderProps {
  name: string;
  office: string;
  /** Absent while the office is vacant. */
  holder: string | undefined;
  /**
   * Used only together with a holder, so a caller may leave it undefined for a vacant office.
   */
  picture: string | undefined;
  size: number;
}

/** An office's banner over the face and name of whoever holds it. */
export function OfficeHolder({ name, office, holder, picture, size }: OfficeHolderProps) {
  return (
    <Column name={name} width={240} align="center" gap={10}>
      <span class={css.ribbon}>{office}</span>
      {holder ? <Slot picture={picture} size={size} label={holder} /> : <Slot icon="person" size={size} grey />}
      <Label class={css.holder} align="center" bold tone={holder ? 'plain' : 'dim'}>
        {holder || t('nation_title.空位')}
      </Label>
    </Column>
  );
}
