/*
 * Draws the lord's information page: his figure with name and experience on one side, a column of
 * facts and a fixed motto on the other. It keeps no state and reads the player, heroes, techs and
 * resources anew on each render. The facts are built as pairs of icon and marked-up text, so one
 * loop can draw them all.
 */
import { HeroInfo } from '@/game/heroes/HeroInfo';
import { Player } from '@/game/player/Player';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { TechManager } from '@/game/tech/TechManager';
import type { PlayerInfoBean } from '@/protocol';
import { type Markup, StringUtil, texts } from '@/rules/text';
import { Column, Glyph, Heading, Label, Paper, Plate, ProgressBar, RichText, Row } from '@/ui';
import { lordFigureUrl } from '@/widgets/LordPortrait';
import { Showcase } from '@/widgets/Showcase';
import css from './role.module.css';

const t = texts('ui_role');

/**
 * The view uses the icon as the key of its row, so no two facts may share one. The array order is
 * the order on screen. Texts come from t.rich, since RichText draws markup and not plain strings.
 */
function factsOf(lord: PlayerInfoBean): [icon: string, text: Markup][] {
  // The troop total is the stock of the people resource, shortened by getNum for display.
  const troops = Resources.instance.getResourcesBeanOFid(ResourceKeys.people);
  // Stands in for the legion and the military title when their id is 0, whatever name the bean
  // holds. The civil title has no such case and shows its name as it is.
  const none = t('ui_role.无');
  return [
    ['crown', t.rich('ui_role.角色等级', { level: lord.level })],
    ['helmet', t.rich('ui_role.将领数量', { num: HeroInfo.instance.getCurrentHeroNum() })],
    ['book', t.rich('ui_role.科技等级', { level: TechManager.instance.getAllTechLevel() })],
    ['spears', t.rich('ui_role.总兵力', { num: StringUtil.getNum(troops) })],
    ['flag', t.rich('ui_role.所在军团', { name: lord.legionId === 0 ? none : lord.legionName })],
    ['tiger', t.rich('ui_role.武官官职', { name: lord.titleFightId === 0 ? none : lord.titleFightName })],
    ['seal', t.rich('ui_role.文官官职', { name: lord.titleName })],
  ];
}

export function RoleInformationView() {
  // The bar and its caption are fed by the same two numbers: 30 of 120 fills a quarter and reads
  // "30/120".
  const lord = Player.instance.getBean();
  return (
    <Row grow gap={24}>
      <Showcase
        scenery="scene/hall"
        grow
        subject={lordFigureUrl(lord.iconId)}
        caption={
          <>
            <Label name="txt_name" title size="huge" tone="gold">
              {lord.playerName}
            </Label>
            <Row gap={4}>
              <Label tone="dim">经验值：</Label>
              <ProgressBar
                name="bar"
                label="经验"
                width={400}
                value={lord.currExp}
                max={lord.needExp}
                caption={`${lord.currExp}/${lord.needExp}`}
              />
            </Row>
          </>
        }
      />
      <Column grow gap={24}>
        <Plate grow padding={20} gap={0}>
          {factsOf(lord).map(([icon, text]) => (
            <Row key={icon} grow gap={20} class={css.fact}>
              <Glyph icon={icon} size={44} tone="gold" />
              <RichText text={text} tone="gold" size="large" />
            </Row>
          ))}
        </Plate>
        <Paper gap={8}>
          <Heading>个性签名</Heading>
          <Label title size="huge" align="center">
            一统天下，指日可待
          </Label>
        </Paper>
      </Column>
    </Row>
  );
}
