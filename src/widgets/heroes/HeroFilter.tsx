/*
 * Draws a button that opens a panel of switches, one for each quality the filter offers and one
 * for each profession. The switches keep no state: each reads `isOn` and writes through `set`, so
 * the choices live in the `HeroFilterState` passed in and outlast the panel. Only whether the
 * panel is open is held here.
 */
import type { ComponentChildren } from 'preact';
import { useState } from 'preact/hooks';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import { texts } from '@/rules/text';
import { Button, Cells, classes, Heading, Label, Plate, Toggle } from '@/ui';
import css from './HeroFilter.module.css';
import { type FilterKind, type HeroFilterState, JOBS } from './HeroFilterState';
import { JobEmblem } from './HeroPortrait';

const t = texts('ui-hero');

interface HeroFilterProps {
  /**
   * Must be the same object whose `apply` narrows the list, or the switches change nothing there.
   */
  filter: HeroFilterState;
  /** The button's anchor. */
  name?: string;
  /** Opens upward, for a button at the foot of its window. */
  up?: boolean;
}

/** The button "筛选" with its panel of switches, whose right edge is the button's. */
export function HeroFilter({ filter, name = 'btn_Filter', up }: HeroFilterProps) {
  const [open, setOpen] = useState(false);
  // A plain function rather than a component, so the signal behind `isOn` is read during this
  // component's own render. `index` only forms the anchor name and runs on across both groups:
  // with six qualities the professions are toggle6 to toggle9.
  const toggle = (kind: FilterKind, code: number, index: number, label: ComponentChildren) => (
    <Toggle
      key={code}
      name={`toggle${index}`}
      value={filter.isOn(kind, code)}
      onChange={(on) => filter.set(kind, code, on)}
    >
      {label}
    </Toggle>
  );
  return (
    <div class={classes(css.filter, open && css.open)}>
      {open && <div class={css.outside} aria-hidden="true" onClick={() => setOpen(false)} />}
      <Button name={name} kind="dark" size="small" icon={open ? 'up' : 'down'} onClick={() => setOpen(!open)}>
        筛选
      </Button>
      {open && (
        <Plate name="toggle" class={classes(css.panel, up && css.up)}>
          <Heading>品质</Heading>
          <Cells columns={2}>
            {filter.qualities.map((quality, index) =>
              toggle('quality', quality, index, <Label quality={quality}>{t(`hero_quality.${quality}`)}</Label>),
            )}
          </Cells>
          <Heading>类型</Heading>
          <Cells columns={2}>
            {JOBS.map((job, index) =>
              toggle(
                'jobTroop',
                job,
                filter.qualities.length + index,
                <>
                  {HeroInfo.instance.getJobTroop(job)}
                  <JobEmblem jobTroop={job} size={40} />
                </>,
              ),
            )}
          </Cells>
        </Plate>
      )}
    </div>
  );
}
