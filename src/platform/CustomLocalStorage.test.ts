/*
 * Runs the store against the test page's real `localStorage` and reads back both keys and values.
 * Account data is filed under whatever `setAccountName` last set, so each test sets account and
 * server before it saves.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { CustomLocalStorage } from './CustomLocalStorage';
import { GameConst } from './GameConst';

afterEach(() => vi.unstubAllGlobals());

test('keys carry the channel code and the account', () => {
  const storage = new CustomLocalStorage();
  GameConst.cp = '22101101';
  storage.SaveGameData('Agree', '1');
  storage.SaveAccountData('SelectAry', 'nobody');
  storage.setAccountName('abc', 1);
  // Until an account is set its name is empty, which gives the double underscore below; 'abc' must
  // not see that value.
  expect(storage.GetAccountData('SelectAry')).toBeUndefined();
  storage.SaveAccountData('SelectAry', 'mine');
  const keys = ['22101101_Agree', '22101101__SelectAry', '22101101_abc_SelectAry'];
  expect(keys.map((key) => localStorage.getItem(key))).toEqual(['1', 'nobody', 'mine']);
});

test('what an account keeps for its lord stays on his server', () => {
  const storage = new CustomLocalStorage();
  const kept = [1, 1, 2, 1].map((server) => {
    // A server that cannot be entered.
    storage.setAccountName('lord', 3);
    // Server 3 saved nothing, so server 1 still counts as the last one.
    storage.setAccountName('lord', server);
    const found = ['SelectAry', 'MainQuest7'].map((name) => storage.GetAccountData(name) || 'none');
    for (const name of ['SelectAry', 'MainQuest7']) storage.SaveAccountData(name, `of ${server}`);
    return found.join();
  });
  // On server 2 the lord's `SelectAry` is hidden, while `MainQuest7` belongs to the account and
  // crosses over.
  expect(kept).toEqual(['none,none', 'of 1,of 1', 'none,of 1', 'none,of 2']);
});

test('storage that is blocked or full throws nothing, and what was saved holds for this visit', () => {
  const refuse = () => {
    throw new DOMException('No');
  };
  // Both calls throw, so the later read can only come from memory.
  vi.stubGlobal('localStorage', { getItem: refuse, setItem: refuse });
  const storage = new CustomLocalStorage();
  expect(storage.GetGameData('Agree')).toBeUndefined();
  storage.SaveGameData('Agree', '1');
  expect(storage.GetGameData('Agree')).toBe('1');
});
