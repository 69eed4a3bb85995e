/*
 * Checks two kinds of tap on the level-up dialog: one on a gift asks for its details, one on the
 * heading closes the dialog.
 */
import { act } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { Player } from '@/game/player/Player';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { HeroUpLevelBean } from '@/protocol';
import { openDialog, screens as registry } from '@/ui';
import * as screens from './screens';

stageScreens(screens);

it('tells of a gift over the news of a new level, and closes at a tap beside it', async () => {
  // Both levels get the same award, so no limit rises and only the copper is listed.
  const award = (level: number) => HeroUpLevelBean.create({ level, copper: 300 });
  vi.spyOn(Player.instance, 'getPlayerUpLevelAwardOfLevel').mockImplementation(award);
  await act(() => openDialog('UpLevelDialog', { oldlevel: 1, nowlevel: 2 }));
  // Set after the dialog has opened for real; from here on an opening is recorded and not carried
  // out.
  const open = vi.spyOn(registry, 'open').mockReturnValue();
  tap(/铜/);
  expect(open).toHaveBeenCalledWith('ItemDesDaialog', expect.objectContaining({ name: '铜币' }));
  expect(shown('UpLevelDialog')).toContain('君主升级');
  act(() => document.querySelector<HTMLElement>('[data-screen="UpLevelDialog"] h2')?.click());
  expect(shown('UpLevelDialog')).toBeUndefined();
});
