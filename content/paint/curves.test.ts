/*
 * Checks, against exact results, the mirroring of half figures and the sampling of points along a
 * path.
 */
import { describe, expect, it } from 'vitest';
import { along, whole } from './curves';

describe('curves', () => {
  it('complete a half figure by its mirror image, run backwards', () => {
    expect(whole('M0 0L4 1Q6 2 5 3C5 4 2 6 0 7')).toBe('M0 0L4 1Q6 2 5 3C5 4 2 6 0 7C-2 6 -5 4 -5 3Q-6 2 -4 1L0 0Z');
  });

  it('find points across several segments', () => {
    // Point 3 lies at 3 / 4 * 2 = 1.5 segments, halfway along the curve, hence 14,2.
    expect(along('M0 0L8 0Q16 0 16 8', 5).map(String)).toEqual(['0,0', '4,0', '8,0', '14,2', '16,8']);
  });
});
