/*
 * Checks the finished script against two things its readers rely on: the kind of step at each
 * position, and the length of the columns on a scroll.
 */
import { expect, it } from 'vitest';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import { SCRIPT } from './script';

const LETTERS = { 1: 'D', 2: 'C', 3: 'p', 4: 'S' };

/** The chapters' code fetches steps by index, and shows nothing when one is of another kind than it expects. */
const KINDS = `
  DDDDDDCDDDDpSCCCCCCC Dp DDDDppppppppDDpppppDDDDpDDDDDDppppppppppppppp pD DDDDDD Dpp pp Dpp pp Dppppp
  DDp ppppp p Dpp pp ppp pDpp Dpppppp p Dppppppp p Dpppp p Dppppp pD Dpp pp ppp ppp DSpppppp
  Dpppp p p DppppDD DpppDDDDpp p DDpDpppppppppp p Dppppp p Dppppp p Dpp pp Dppp pp ppp pp DDDD Dppppp
  pppp Dpp pp Dpppppp p DpppppD p SDppppppppD DDD`;

it('has a dialogue, choice, pointer or scroll wherever the chapters expect one', () => {
  // A chapter becomes one word, so steps of types 1 and 3 read Dp. Line breaks in KINDS separate
  // chapters just as spaces do.
  const kinds = SCRIPT.map((steps) => steps.map(({ guideType }) => LETTERS[guideType]).join(''));
  expect(kinds).toEqual(KINDS.trim().split(/\s+/));
});

it('fits every column of a scroll on the paper', () => {
  const scrolls = SCRIPT.flat().filter(({ guideType }) => guideType === GuideConstants.scroll);
  // Comparing the offending columns with an empty list makes a failure print them.
  expect(scrolls.flatMap(({ txt = '' }) => txt.split('\n')).filter((column) => column.length > 11)).toEqual([]);
});
