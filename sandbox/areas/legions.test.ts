/*
 * These tests drive the legion requests as players would and read the outcome from replies, pushed
 * messages and model state. They share one sandbox, so each test plays a lord under a name of its
 * own. Ranks, donations and the admission of an applicant are each checked against the realm that
 * the requests changed.
 */
import { assert, expect, it } from 'vitest';
import { LegionConstants, OK_DEFAULT } from '@/protocol';
import { locationOf, profileOf, relocateFief } from '../model';
import { citiesHeldBy, leaderOf, leaveLegion, legionOf, membersOf, setRank } from '../model/nations/legions';
import { sandbox, shareSandbox } from '../testing';

const { TITLE_MEMBER, TITLE_DUJUN, TITLE_LEADER } = LegionConstants;

shareSandbox();

it('lets an officer act only on those below him, and a plain member on nobody', () => {
  const player = sandbox.play('督军');
  const { lord } = player;
  const legion = legionOf(lord);
  assert(legion);
  // Relies on the order of membersOf: the first entry must outrank the player, and the third must
  // stand below him.
  const [leaderId = 0, , officerId = 0] = membersOf(lord.realm, legion).map(({ playerId }) => playerId);
  const beyondHim = [
    player.ask('legion_kick', leaderId, 1),
    player.ask('legion_promote', officerId, TITLE_DUJUN, 1),
    player.ask('legion_transferLeader', officerId, 1),
    player.ask('legion_changeName', '另立门户'),
  ];
  // The same officer can be raised to 2, so the refusal above came from the rank offered, not from
  // the man. This has to run before the player is demoted.
  expect(player.ask('legion_promote', officerId, 2, 1).bean?.legionTitle).toBe(2);

  setRank(lord.realm, legion, lord.id, TITLE_MEMBER);
  const beyondAMember = [
    player.ask('legion_kick', officerId, 1),
    player.ask('legion_acceptApply', legion.applicants[0]?.playerId ?? 0),
    player.ask('legion_changeAnnounce', '散伙'),
  ];
  for (const reply of [...beyondHim, ...beyondAMember]) expect(reply.errorMsg).toMatch(/官职/);
});

it('admits an applicant only where the nation allows it, and hands a legion over whole', () => {
  const [founder, applicant] = [sandbox.play('团长'), sandbox.play('新丁')];
  const { realm } = founder.lord;
  for (const { lord } of [founder, applicant]) leaveLegion(lord);
  relocateFief(applicant.lord, { ...locationOf(founder.lord) });
  founder.ask('legion_create', '兴汉义师');
  const legion = legionOf(founder.lord);
  assert(legion);

  // The flag reads backwards: 1 forbids joining and 0 allows it.
  legion.isJoin = 1;
  expect(applicant.ask('legion_apply', legion.id).errorMsg).toContain('禁止');
  legion.isJoin = 0;
  applicant.ask('legion_apply', legion.id);
  expect(founder.ask('legion_acceptApply', applicant.lord.id).ok).toBe(OK_DEFAULT);
  expect(applicant.pushed('SystemMsgEvent').at(-1)?.msg).toContain('已加入兴汉义师');
  founder.ask('legion_transferLeader', applicant.lord.id, 1);
  expect([founder, applicant].map(({ lord }) => profileOf(lord).legionTitle)).toEqual([TITLE_MEMBER, TITLE_LEADER]);

  // Once the new leader quits, the founder who stayed behind has no legion either.
  applicant.ask('legion_quit');
  expect([leaderOf(realm, legion), legionOf(founder.lord)]).toEqual([undefined, undefined]);
});

it('pays legion coins and renown for a donation', () => {
  const player = sandbox.play('善人');
  const legion = legionOf(player.lord);
  assert(legion);
  // Copied as plain numbers before the donation, since the request changes the profile and the
  // legion in place.
  const { legionMoney, honor } = profileOf(player.lord);
  const { exp } = legion;
  player.ask('city_donate', citiesHeldBy(player.lord.realm, legion)[0]?.id ?? 0, 1);
  expect(legion.exp).toBe(exp + 10);
  expect(profileOf(player.lord)).toMatchObject({ legionMoney: legionMoney + 10, honor: honor + 20 });
});
