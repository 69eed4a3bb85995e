import { act } from '@testing-library/preact';
import { beforeAll, expect, it } from 'vitest';
import { InternalManager } from '@/game/campaign/InternalManager';
import { logIn } from '@/game/testing';
import { shown, stageScreens } from '@/game/testScreens';
import { gameNet } from '@/net';
import { MypBean, MypResponse, NetConst } from '@/protocol';
import { closeView, PanelConst } from '@/ui';
import * as screens from './screens';

stageScreens(screens);
beforeAll(() => InternalManager.instance.init());

it('follows the server while it is open, and stays closed when a poll is answered late', () => {
  const answer = (name: string) => {
    const list = [MypBean.create({ type: 1, lock: 1, name })];
    act(() => gameNet.emit(NetConst.Hero_getMypInfoAll_Reader, MypResponse.create({ list })));
  };
  logIn();
  act(() => InternalManager.instance.openInternalView());
  answer('铜矿');
  answer('农田');
  expect(shown('InternalView')).toContain('农田');
  act(() => closeView(PanelConst.InternalView));
  answer('铜矿');
  expect(shown('InternalView')).toBeUndefined();
});
