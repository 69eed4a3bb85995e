/*
 * Draws a table of named heroes under a banner, with each one's city, time of appearance and a
 * button to go there. The rows come from `FuncViewManager` and not from props, while portraits,
 * castle pictures, city names and status texts are looked up as the cells are drawn. Travelling is
 * left to the caller, who receives the city through `onGo`.
 */
import { FuncViewManager } from '@/game/activities/FuncViewManager';
import { FavorManager } from '@/game/favor/FavorManager';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import { MinMapData } from '@/game/world/MinMapData';
import { AssetConst } from '@/platform/AssetConst';
import { HeroConstants, type NamedHeroTipBean, type SimpleCityBean } from '@/protocol';
import { CityInfo } from '@/rules/world/CityInfo';
import type { Cell } from '@/rules/world/MapConst';
import { Button, Column, Label, Picture, Row, Slot, Table, type TableColumn } from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { Banner } from './Banner';

/**
 * Also the height of the castle picture, which keeps the cells of a row level.
 */
const PORTRAIT_SIZE = 84;

/** A tip carries no portrait, so the hero is looked up by his name. */
function Visitor({ tip }: { tip: NamedHeroTipBean }) {
  // If no hero is found, a helmet slot of the same quality and size takes the portrait's place, so
  // the names stay aligned.
  const hero = FavorManager.instance.getHero(tip.name);
  const frame = { quality: tip.quality, size: PORTRAIT_SIZE };
  return (
    <Row align="center">
      {hero ? <HeroPortrait hero={{ iconId: hero.iconId }} {...frame} /> : <Slot icon="helmet" {...frame} />}
      <HeroName hero={tip} size="large" grow truncate />
    </Row>
  );
}

function Host({ city }: { city: SimpleCityBean }) {
  const type = MinMapData.instance.getCityType(city.id);
  // Compared with undefined and not tested for truth, so that a type of 0 would still get its
  // picture.
  const castle = type === undefined ? undefined : AssetConst.getCityUrl(type);
  return (
    <Row gap={4} align="center">
      <Picture src={castle} width={136} height={PORTRAIT_SIZE} fit="contain" />
      {CityInfo.instance.getName(city.id)}
    </Row>
  );
}

/** Where and when the famous heroes show up. */
export function FuncHeroView({ onGo }: { onGo: (city: Cell) => void }) {
  const columns: TableColumn<NamedHeroTipBean>[] = [
    { title: '序号', width: 120, cell: (_, index) => index + 1 },
    { title: '名将', width: 290, align: 'left', cell: (tip) => <Visitor tip={tip} /> },
    { title: '所在城池', width: 280, cell: ({ city }) => city && <Host city={city} /> },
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
      // Only a hero who has appeared can be visited. A tip may come without a city, and then the
      // click does nothing.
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
