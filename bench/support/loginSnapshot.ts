/*
 * Fills a large login response by walking the protocol's own codec descriptions, from a record to
 * its fields and from a list to its items. The nested functions share one counter, which moves on
 * with each value and decides what that value is. It starts at zero in every call, so repeated
 * calls fill in the same values.
 */
import { type Codec, type ListType, LoginInfoResponse, type RecordType } from '@/protocol';

/** How many items each list of a seasoned lord's snapshot holds, by field name. */
const LIST_SIZES: Readonly<Record<string, number>> = {
  fiefs: 1,
  heros: 30,
  skills: 5,
  buildings: 34,
  equips: 12,
  playerItems: 120,
  shopItems: 80,
  techs: 26,
  cityNations: 1177,
  nationDatas: 13,
  vipInfos: 10,
  heroWineDataBeans: 60,
  rebirthDatas: 30,
  equipBaseRuleBeans: 100,
};
const SHORT_LIST = 2;
const NOW = 1_800_000_000_000;

const NAMES = ['关羽', '诸葛亮', '常山赵子龙', '洛阳', '虎贲军团', '卧龙岗'];
const IDS = ['binghun', 'qianghuashi', 'yaoyiling', 'gaojijingyanshu', 'equip', 'tongqianbao'];
const SENTENCE = '使用后可在二十四小时内提高封地的铜钱与粮食产量，效果不可叠加。';

/** A snapshot with every field filled: Chinese names and texts, ASCII ids, small and large numbers. */
export function loginSnapshot(): LoginInfoResponse {
  let serial = 0;

  function text(key: string): string {
    if (/desc|announce|content/i.test(key)) return `${SENTENCE}${serial}`;
    const pool = /name|flag/i.test(key) ? NAMES : IDS;
    // Serial 8 under a name key gives 常山赵子龙8. The same pair comes back only after 6 * 97 = 582
    // steps.
    return `${pool[serial % pool.length]}${serial % 97}`;
  }

  function fill(type: RecordType<unknown>): object {
    return Object.fromEntries(Object.entries(type.fields).map(([key, codec]) => [key, sample(key, codec)]));
  }

  // A list passes its own key on to its items, so a list of names is filled with names. A record
  // type that contained itself would recurse without end.
  function sample(key: string, codec: Codec<unknown>): unknown {
    serial++;
    switch (codec.kind) {
      case 'int':
        // Serial 1 gives 7919 % 280 = 79, while serial 5 draws on the wider range and gives 39595.
        return (serial * 7919) % (serial % 5 === 0 ? 100_000 : 280);
      case 'long':
        return NOW + serial;
      case 'float':
        return (serial % 100) / 4;
      case 'bool':
        return serial % 3 === 0;
      case 'string':
        return text(key);
      case 'record':
        return fill(codec as RecordType<unknown>);
      case 'list':
        return Array.from({ length: LIST_SIZES[key] ?? SHORT_LIST }, () =>
          sample(key, (codec as ListType<unknown>).item),
        );
    }
  }

  return LoginInfoResponse.create(fill(LoginInfoResponse));
}
