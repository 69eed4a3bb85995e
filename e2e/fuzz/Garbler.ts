import { LoginInfoResponse, type PushName, pushes, type RecordType, type RequestName, requests } from '@/protocol';
import type { Random } from '../../content/pipeline/random';
import type { Mischief } from './Campaign';
import { garble } from './garble';
import type { Monkey } from './Monkey';

/** These end the session, as they should. */
const FAREWELLS: PushName[] = ['DisconnectEvent', 'ConnectLostEvent'];
const PUSHES = (Object.keys(pushes) as PushName[]).filter((name) => !FAREWELLS.includes(name));
const SHARES = [0.03, 0.15, 0.4];
/** For a push of which no real one has been seen. */
const MOSTLY_INVENTED = 0.8;
const PUSHES_AT_ONCE = 5;

/** Spoils what the sandbox sends, repeats replies while their screens are open, and adds pushes of its own. */
export class Garbler implements Mischief {
  /** The client's complaints about a value for which it has no words. */
  readonly excused = /^The table ".*" has no text|^数据出错了/;
  private readonly lastReal = new Map<RecordType<unknown>, object>();
  private readonly repeated = new Set<RequestName>();
  /** Set while a message of our own goes out. */
  private ownShare: number | undefined;

  constructor(private readonly chance: Random) {}

  begin(monkey: Monkey): void {
    const { chance } = this;
    this.repeated.clear();
    monkey.tamper = (record, values) => {
      if (this.ownShare === undefined) this.lastReal.set(record, structuredClone(values));
      const share = this.ownShare ?? (record === LoginInfoResponse || chance.chance(0.5) ? chance.pick(SHARES) : 0);
      if (share > 0) monkey.note(`garbled ${record.name}`);
      return garble(record, values, chance, share);
    };
  }

  async step(monkey: Monkey): Promise<void> {
    const { chance } = this;
    // A reconnect brings the whole state again, garbled in another way.
    await (chance.chance(0.025) ? monkey.reconnect() : monkey.roam());
    for (const name of [...monkey.asked]) await this.repeatReply(monkey, name);
    if (!chance.chance(0.3)) return;
    for (const name of chance.shuffle(PUSHES).slice(0, PUSHES_AT_ONCE)) {
      const real = this.lastReal.get(pushes[name].record);
      this.send(real ? chance.pick(SHARES) : MOSTLY_INVENTED, () => monkey.game.lord.push(name, real));
    }
    await monkey.wait(0);
  }

  /** Once in each degree of damage, and last as it was, so that the monkey can go on. */
  private async repeatReply(monkey: Monkey, name: RequestName): Promise<void> {
    const real = this.lastReal.get(requests[name].reply);
    if (this.repeated.has(name) || Object.keys(real ?? {}).length === 0 || name === 'user_newLogin') return;
    this.repeated.add(name);
    for (const share of [...SHARES, 0]) {
      this.send(share, () => monkey.game.lord.session?.reply(name, real));
      await monkey.wait(0);
    }
  }

  private send(share: number, sending: () => void): void {
    this.ownShare = share;
    sending();
    this.ownShare = undefined;
  }
}
