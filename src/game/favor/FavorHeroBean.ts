/*
 * Turns a row of the hero table, whose cells are text, into a record that hero widgets can show.
 * Numbers are parsed cell by cell, and the skills cell is split into separate skill records.
 */
import { type HeroBean, HeroSkillBean } from '@/protocol';
import type { Attribute } from '@/rules/heroes/attributes';
import type { HeroRow } from '@/rules/heroes/herodata';
import { integer } from '@/rules/tables/cells';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';

/** A famous hero as he would join. The fields are those of a hero's record, so that the same widgets show both. */
export interface FavorHeroBean
  extends Readonly<Pick<HeroBean, 'id' | 'iconId' | 'jobTroop' | 'quality' | 'growth' | 'skills' | Attribute>> {
  readonly name: string;
}

/**
 * An entry '4:12:3' becomes condition 4, effect 12 and level 3.
 */
function parseSkill(entry: string): HeroSkillBean {
  const [condId, effectId, level] = entry.split(':').map((part) => integer(part));
  return HeroSkillBean.create({ condId, effectId, level });
}

/**
 * The troop type is looked up to find its job, with 0 if the type is unknown. Empty pieces of the
 * skills cell are filtered out, since splitting an empty cell would otherwise yield one
 * meaningless skill.
 */
export function favorHeroFrom(row: HeroRow): FavorHeroBean {
  return {
    id: integer(row['-id']),
    name: row['-name'],
    iconId: integer(row['-icon']),
    jobTroop: BarracksTypeManager.instance.getTroopData(integer(row['-troopType']))?.type ?? 0,
    quality: integer(row['-quality']),
    growth: integer(row['-growth']),
    power: integer(row['-power']),
    manage: integer(row['-manager']),
    intelli: integer(row['-intelli']),
    glamour: integer(row['-glamour']),
    politics: integer(row['-politics']),
    skills: row['-skills'].split(',').filter(Boolean).map(parseSkill),
  };
}
