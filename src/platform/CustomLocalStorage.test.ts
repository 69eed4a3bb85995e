import { afterEach, expect, test, vi } from 'vitest';
import { CustomLocalStorage } from './CustomLocalStorage';
import { GameConst } from './GameConst';

afterEach(() => vi.unstubAllGlobals());

test('keys carry the channel code and the account', () => {
  const storage = new CustomLocalStorage();
  GameConst.cp = '22101101';
  storage.SaveGameData('Agree', '1');
  storage.SaveAccountData('SelectAry', 'nobody');
  storage.setAccountName('abc');
  expect(storage.GetAccountData('SelectAry')).toBeUndefined();
  storage.SaveAccountData('SelectAry', 'mine');
  const keys = ['22101101_Agree', '22101101__SelectAry', '22101101_abc_SelectAry'];
  expect(keys.map((key) => localStorage.getItem(key))).toEqual(['1', 'nobody', 'mine']);
});

test('storage that is blocked or full throws nothing, and what was saved holds for this visit', () => {
  const refuse = () => {
    throw new DOMException('No');
  };
  vi.stubGlobal('localStorage', { getItem: refuse, setItem: refuse });
  const storage = new CustomLocalStorage();
  expect(storage.GetGameData('Agree')).toBeUndefined();
  storage.SaveGameData('Agree', '1');
  expect(storage.GetGameData('Agree')).toBe('1');
});
