import { FuncViewManager } from '@/game/activities/FuncViewManager';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import { AssetConst } from '@/platform/AssetConst';
import { HeroConstants, type NamedHeroTipBean } from '@/protocol';
import { CityInfo } from '@/rules/world/CityInfo';
import type { Cell } from '@/rules/world/MapConst';
import { Button, Column, Label, Table, type TableColumn } from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { Banner } from './Banner';

/** Where and when the famous heroes show up. */
export function FuncHeroView({ onGo }: { onGo: (city: Cell) => void }) {
  const columns: TableColumn<NamedHeroTipBean>[] = [
    { title: '序号', width: 120, cell: (_, index) => index + 1 },
    { title: '名将', cell: (tip) => <HeroName hero={tip} size="large" /> },
    { title: '所在城池', cell: ({ city }) => city && CityInfo.instance.getName(city.id) },
    {
      title: '出现时间',
      cell: ({ status, appearHour }) => (
        <Label color={HeroInfo.instance.getFuncHeroStatusColor(status)}>
          {HeroInfo.instance.getFuncHeroStatus(status, appearHour)}
        </Label>
      ),
    },
    {
      title: '操作',
      cell: ({ status, city }) => (
        <Button
          name="btn_go"
          size="small"
          disabled={status !== HeroConstants.NAMED_HERO_TIP_STATUS_APPEAR}
          onClick={() => city && onGo(city)}
        >
          前往
        </Button>
      ),
    },
  ];
  return (
    <Column name="funcHeroView" grow gap={8}>
      <Banner height={220} src={AssetConst.getAllRes('activities/famous-heroes')} />
      <Table
        name="list"
        columns={columns}
        items={FuncViewManager.instance.getNamedHeroBeans()}
        empty="暂无名将的消息"
      />
    </Column>
  );
}
