/*
 * Checks that confirming a purchase without enough gold shows a message, opens the recharge view
 * once and sends no purchase.
 */
import { act } from '@testing-library/preact';
import { beforeAll, expect, it, vi } from 'vitest';
import { ArenaViewManager } from '@/game/arena/ArenaViewManager';
import { logIn } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { request } from '@/net';
import { openView, PanelConst, screens } from '@/ui';
import * as own from './screens';

stageScreens(own);
beforeAll(() => ArenaViewManager.instance.init());

it('leads a player without gold to the recharge view, and offers him no challenge for nothing', () => {
  const buy = vi.spyOn(request, 'athletics_addMaxTimes');
  logIn({ addAthleTimesGold: 10 });
  act(() => openView(PanelConst.ArenaAddTimesView));
  // Spied on only after the view itself has opened, so the single call counted is the one for the
  // recharge view, which the mock keeps from really opening.
  const open = vi.spyOn(screens, 'open').mockReturnValue();
  tap('确 认');
  expect(shown('Toasts')).toContain('黄金余额不足');
  expect(open).toHaveBeenCalledExactlyOnceWith(PanelConst.RechargeView, undefined);
  expect(buy).not.toHaveBeenCalled();
});
