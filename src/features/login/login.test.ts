/*
 * Checks the form complaints against the real text tables, which must be loaded first because the
 * expected values are the finished messages. The second half drives ServerChoice through its
 * paging, its selection and the renewal of its list, using made-up servers with ids that count
 * from 1.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { ServerBean, ServerConstants } from '@/protocol';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { passwordChangeComplaint, registrationComplaint } from './formChecks';
import { ServerChoice } from './ServerChoice';

beforeAll(() => loadTables());

describe('the forms', () => {
  // Most rows break several rules at once, to pin down which complaint comes first. The lengths 17
  // and 16 stand on either side of the upper limit for accounts.
  it.each([
    ['', '', '账号不能为空。'],
    ['abc', '', '密码不能为空。'],
    ['abc', 'short', '账号长度为4-16个字'],
    ['a'.repeat(17), 'secret', '账号长度为4-16个字'],
    ['liu*bei', 'short', '密码长度为6-16个字'],
    ['liu*bei', 'secret', '账号含有特殊字符，请尽量不要输入：，、。~*等特殊符号。'],
    ['a'.repeat(16), 'secret', undefined],
  ])('judge the registration of "%s" with "%s"', (account, password, complaint) => {
    expect(registrationComplaint(account, password)).toBe(complaint);
  });

  it.each([
    ['', 'second', 'second', '旧密码不能为空'],
    ['first1', '', 'second', '新密码不能为空'],
    ['short', 'second', '', '新密码确认不能为空'],
    ['first1', 'short', 'other', '密码长度为6-16个字'],
    ['first1', 'first1', 'second', '两次输入的新密码不相同'],
    ['first1', 'first1', 'first1', '新密码与旧密码相同'],
    ['first1', 'second', 'second', undefined],
  ])('judge a change from "%s" to "%s", confirmed as "%s"', (oldPassword, newPassword, confirmation, complaint) => {
    expect(passwordChangeComplaint({ account: 'liubei', oldPassword, newPassword, confirmation })).toBe(complaint);
  });
});

describe('the server list', () => {
  // Without lastId no server matches, so lastServer is undefined and the first tab stays empty.
  function listOf(count: number, status?: number, lastId?: number) {
    const servers = Array.from({ length: count }, (_, index) => ServerBean.create({ id: index + 1, status }));
    return { servers, lastServer: servers.find(({ id }) => id === lastId) };
  }

  // With 21 servers there are two pages, and the last one holds the single server 21, hence one
  // row. No servers still give one page, with no rows.
  it.each([
    [0, ['1-20'], 0],
    [20, ['1-20'], 20],
    [21, ['1-20', '21-40'], 1],
  ])('pages %i servers and opens on the last page', (count, pages, rows) => {
    const choice = new ServerChoice();
    choice.offer(listOf(count));
    choice.selectOpeningTab();
    expect(choice.tabs.value.map(({ label }) => label)).toEqual(['最近登录', ...pages]);
    expect(choice.rows).toHaveLength(rows);
  });

  // Tab 0 holds the last server entered, so tab 2 is the page 21-40 and its row 0 is server 21.
  // Until that tap, server 7 stays selected.
  it('changes the selected server only on a tap', () => {
    const choice = new ServerChoice();
    choice.offer(listOf(21, undefined, 7));
    choice.selectTab(2);
    expect(choice.selected.value?.id).toBe(7);
    choice.selectRow(0);
    expect(choice.selected.value?.id).toBe(21);
  });

  // Row 1 of the first page is server 2. The renewed list has new beans without the full status,
  // so the selection must point to the new bean and not hold on to the old one.
  it('keeps the chosen server when it is renewed', () => {
    const choice = new ServerChoice();
    choice.offer(listOf(3, ServerConstants.SERVER_STATUS_FULL));
    choice.selectTab(1);
    choice.selectRow(1);
    choice.renew(listOf(3));
    expect(choice.selected.value).toMatchObject({ id: 2, status: ServerConstants.SERVER_STATUS_NORMAL });
  });
});
