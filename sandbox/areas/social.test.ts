/*
 * Checks who receives a chat message and how often, and when a mail's attachment and the mail
 * itself can be taken away. The lords act through `ask`, as clients do, and the tests then look at
 * the pushes they got or at the reply codes.
 */
import { expect, it } from 'vitest';
import { ChatConstant, OK_DEFAULT } from '@/protocol';
import { mailsOf, updateProfile } from '../model';
import { sandbox, shareSandbox } from '../testing';

shareSandbox();

it('keeps a private message for a lord who is away, and delivers it once', () => {
  const [writer, absent] = [sandbox.play('关羽'), sandbox.play('张飞')];
  absent.leave();
  writer.ask('chat_sendPrivateMsg', '张飞', '三弟安好');
  const returned = sandbox.play('张飞');
  returned.ask('chat_getPrivateMsg');
  returned.ask('chat_getPrivateMsg');
  // `toMatchObject` also compares the length of an array, so a second delivery by the repeated
  // request would fail here.
  expect(returned.pushed('ChatMsgEvent')).toMatchObject([{ fromPlayer: '关羽', msg: '三弟安好', selfWords: false }]);
});

it("keeps a nation's talk within the nation", () => {
  const [speaker, foreigner] = [sandbox.play('周瑜'), sandbox.play('蒋干')];
  updateProfile(speaker.lord, { nationId: 3 });
  updateProfile(foreigner.lord, { nationId: 1 });
  speaker.ask('chat_sendMsg', ChatConstant.CHAT_NATION, '火攻');
  // The speaker has to hear his own words too, which proves that the message went out at all.
  const heard = [speaker, foreigner].map((player) => player.pushed('ChatMsgEvent').some(({ msg }) => msg === '火攻'));
  expect(heard).toEqual([true, false]);
});

it('gives an attachment once, and deletes no mail that still has one', () => {
  const player = sandbox.play('赵云');
  const id = mailsOf(player.lord).find(({ reward }) => reward)?.id;
  // The order matters: the deletion that is refused at first succeeds once the attachment has been
  // claimed.
  const steps = ['mail_deleteMail', 'mail_markAsGeted', 'mail_markAsGeted', 'mail_deleteMail'] as const;
  expect(steps.map((name) => player.ask(name, id).ok === OK_DEFAULT)).toEqual([false, true, false, true]);
});
