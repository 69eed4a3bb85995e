/*
 * Compares the piece a hero wears on one part with another the player could put there, and carries
 * out the change. The hero and the part set by open decide both the worn piece and the list of
 * choices, which are looked up afresh at each reading. The buttons check what can be known locally
 * before they send an order or move on to another view. Orders change nothing here by themselves:
 * the screen is drawn from the hero and the pieces as they stand.
 */
import { signal } from '@preact/signals';
import type { HeroPart } from '@/game/equipment/HeroPart';
import { FieldManager } from '@/game/fief/FieldManager';
import { followedHero } from '@/game/heroes/followedHero';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { OpenFunctionId, type PlayerEquipBean } from '@/protocol';
import { colored, GAIN_COLOR, markup } from '@/rules/text';
import {
  ask,
  BaseView,
  Button,
  Choice,
  Column,
  Label,
  List,
  openView,
  PanelConst,
  Plate,
  RichText,
  Row,
  Tag,
  Window,
} from '@/ui';
import { PieceSlot } from '@/widgets/items/PieceSlot';
import { PieceSide } from './PieceSide';
import { piecesOfPart, typeOf, wornOn } from './pieces';
import { t } from './wording';

const CHOOSE = '请选择装备';

/**
 * Gives the hero whose id the piece carries. A piece that leads to no hero counts as free: it gets
 * no tag in the list and needs no confirmation.
 */
const wearerOf = ({ heroId }: PlayerEquipBean) => FieldManager.instance.getHeroBean(heroId);

function renderChoice(piece: PlayerEquipBean) {
  const wearer = wearerOf(piece);
  return (
    <>
      <PieceSlot piece={piece} size={96} />
      <Column grow gap={4}>
        <Label bold quality={piece.quality} truncate>
          {typeOf(piece)?.name}
        </Label>
        {wearer && (
          <Row gap={8}>
            <Tag tone="red">使用中</Tag>
            <Label size="small" truncate>
              {wearer.name}
            </Label>
          </Row>
        )}
      </Column>
    </>
  );
}

/** One part of one hero: the piece he wears there, beside any other that the player owns. */
export class HeroEquipReplaceView extends BaseView<HeroPart> {
  private readonly hero = followedHero(this);
  private readonly part = signal(0);
  /**
   * Takes a function instead of a list, since the choices depend on the hero and part shown.
   * Pieces are told apart by id.
   */
  private readonly choice = new Choice(
    () => this.choices,
    ({ id }) => id,
    'nothing',
  );

  private get worn(): PlayerEquipBean | undefined {
    return wornOn(this.hero.value, this.part.value);
  }

  /**
   * Leaves out what this hero wears himself, but keeps pieces worn by other heroes; those can be
   * taken over after a confirmation.
   */
  private get choices(): PlayerEquipBean[] {
    return piecesOfPart(this.part.value).filter(({ heroId }) => heroId !== this.hero.value.id);
  }

  override open({ hero, part }: HeroPart) {
    this.hero.value = hero;
    this.part.value = part;
    // Comes last because the choices are worked out from the hero and the part set just above.
    // Selecting earlier would go by the previous pair.
    this.choice.select(0);
  }

  override render() {
    const { worn, choices } = this;
    const chosen = this.choice.item;
    // Undefined when nothing is chosen or the piece's type is not found; the required level and
    // description are then left out.
    const type = chosen && typeOf(chosen);
    return (
      <Window title="更换装备" size="full" row onClose={() => this.onClose()}>
        <PieceSide name="worn" title="当前佩戴" piece={worn} empty="无佩戴装备">
          <Row justify="center" gap={12}>
            <Button name="btn_strengthen" kind="lacquer" onClick={() => this.strengthen()}>
              强 化
            </Button>
            <Button name="btn_advance" kind="lacquer" onClick={() => this.advance()}>
              进 阶
            </Button>
          </Row>
          <Row justify="center">
            <Button name="btn_down" kind="dark" onClick={() => this.takeOff()}>
              卸 下
            </Button>
          </Row>
        </PieceSide>
        <PieceSide
          name="chosen"
          title="选中装备"
          piece={chosen}
          against={{ worn }}
          empty={choices.length > 0 ? CHOOSE : '无可选装备'}
        >
          {type && (
            <Column align="center" gap={0}>
              <RichText text={markup`佩戴等级：${colored(GAIN_COLOR, type.requireLevel)}`} />
              <Label size="small" tone="dim" align="center">
                {type.desc}
              </Label>
            </Column>
          )}
          <Row justify="center">
            <Button name="btn_replace" onClick={() => this.putOn(chosen)}>
              更 换
            </Button>
          </Row>
        </PieceSide>
        <Plate width={500} padding={16}>
          <List
            name="list"
            label="装备"
            items={choices}
            selected={this.choice.row.value}
            onSelect={(_, index) => this.choice.select(index)}
            empty={t('hero_equip.无装备更换')}
            render={renderChoice}
          />
        </Plate>
      </Window>
    );
  }

  /**
   * Checks in turn that a piece is chosen, that the hero's level is enough, and whether another
   * hero must give the piece up. The first check has two messages, one for a list that still
   * offers something and one for an empty list.
   */
  private putOn(piece: PlayerEquipBean | undefined) {
    if (!piece) return this.showMsg(this.choices.length > 0 ? CHOOSE : t('hero_equip.无装备更换'));
    const { fiefId, id, level } = this.hero.value;
    // A piece without a known type asks for level 0. With a needed level of 40, a hero of level 39
    // is turned away and one of level 40 passes.
    const needed = typeOf(piece)?.requireLevel ?? 0;
    if (level < needed)
      return this.showMsg(t('hero_gear_desc.等级不足', { 'hero.level': level, 'gear.level': needed }));
    // Held back as a function so that the same order can go out at once or after the player has
    // confirmed.
    const send = () => ask(request.equip_onHero(fiefId, id, piece.id));
    // Looked up at the moment of the press, so the question names the hero who has the piece now.
    const wearer = wearerOf(piece);
    if (wearer) this.confirm(t('hero_equip.装备已被穿戴', { name: wearer.name }), send);
    else send();
  }

  /** The worn piece; without one, says so. */
  private requireWorn(): PlayerEquipBean | undefined {
    if (!this.worn) this.showMsg(t('hero_equip.未穿装备'));
    return this.worn;
  }

  /**
   * The order names the fief, the hero and the piece, so without a worn piece there is nothing to
   * send.
   */
  private takeOff() {
    const piece = this.requireWorn();
    if (!piece) return;
    ask(request.equip_downHero(this.hero.value.fiefId, this.hero.value.id, piece.id));
  }

  private strengthen() {
    // Comes before the look at the worn piece, so a function not yet open ends the matter without
    // the message about a missing piece.
    if (!Player.instance.IsFunctionalOpenOfid(OpenFunctionId.equip_streng)) return;
    const equip = this.requireWorn();
    if (!equip) return;
    // Hands over the hero, piece and part of this page, then closes it, so the next view takes its
    // place.
    openView(PanelConst.EquipStrengthenDetailView, { hero: this.hero.value, equip, part: this.part.value });
    this.onClose();
  }

  private advance() {
    const equip = this.requireWorn();
    if (!equip) return;
    // The type's changeBean decides whether a piece can advance. Without one the player is told so
    // and this page stays open.
    if (!typeOf(equip)?.changeBean) return this.showMsg(t('装备无法进阶'));
    openView(PanelConst.EquipAdvanceView, { hero: this.hero.value, equip, part: this.part.value });
    this.onClose();
  }
}
