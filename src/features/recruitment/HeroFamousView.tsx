/*
 * Shows a paged ranking of heroes as a table that can only be read. Opening the view starts the
 * pager, which requests pages through the function it was given; each reply goes back to it with
 * the current and last page numbers, and the table draws what `listProps` holds.
 */
import { FavorManager } from '@/game/favor/FavorManager';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import { NationInfo } from '@/game/nations/NationInfo';
import { request } from '@/net';
import { type NamedHeroInfoBean, present } from '@/protocol';
import { ask, BaseView, Label, Row, Table, type TableColumn, Window } from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { TwoPageWindow } from '@/widgets/TwoPageWindow';

function Figure({ hero }: { hero: NamedHeroInfoBean }) {
  // The icon is looked up by the hero's name; a name that FavorManager does not find gets icon 0.
  const iconId = FavorManager.instance.getHero(hero.name)?.iconId ?? 0;
  return (
    <Row gap={20}>
      <HeroPortrait hero={{ iconId, quality: hero.quality }} size={104} />
      <HeroName hero={hero} title size="huge" grow truncate />
    </Row>
  );
}

const COLUMNS: readonly TableColumn<NamedHeroInfoBean>[] = [
  {
    title: '国家',
    cell: ({ nationId }) => (
      <Label title size="huge" tone="gold">
        {NationInfo.instance.getFlag(nationId)}
      </Label>
    ),
  },
  { title: '武将名', width: 440, align: 'left', cell: (hero) => <Figure hero={hero} /> },
  { title: '类型', cell: ({ type }) => HeroInfo.instance.getJobTroop(type, true) },
  {
    title: '成长',
    tone: 'gold',
    cell: ({ growth }) => (
      <Label bold size="huge">
        {growth}
      </Label>
    ),
  },
  { title: '统率', cell: ({ manage }) => manage },
  { title: '武力', cell: ({ power }) => power },
  { title: '智力', cell: ({ intelli }) => intelli },
  { title: '所属玩家', width: 260, tone: 'blue', cell: ({ belongPlayer }) => belongPlayer },
];

/** The famous heroes of the world, and whom they serve. */
export class HeroFamousView extends BaseView {
  /**
   * The callback refers to `pages` while that field is still being assigned. This works because it
   * runs later, so no page may be requested before the view has been constructed.
   */
  private readonly pages = new TwoPageWindow<NamedHeroInfoBean>((page) =>
    ask(request.hero_namedHeroInfos(page), ({ currPage, maxPage, namedHeroInfos }) =>
      this.pages.receive(currPage, maxPage, present(namedHeroInfos)),
    ),
  );

  override open() {
    this.pages.start();
  }

  override render() {
    return (
      <Window title="群英榜" size="full" onClose={() => this.onClose()}>
        <Table name="list" label="名将" columns={COLUMNS} empty="榜上暂无名将" {...this.pages.listProps} />
      </Window>
    );
  }
}
