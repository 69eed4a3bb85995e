/*
 * Draws one camp of a PvP room as a column with its title, its contenders and the totals of their
 * forces. RoomSide hands its own props on to each Contender, which hands them to Status, so side,
 * owner and draft reach the place that needs them. forcesOf() supplies the figures twice, for one
 * player in his card and for the whole camp at the foot.
 */
import { present, type SimplePlayerInfoBean } from '@/protocol';
import { Column, Divider, Label, List, Picture, Row } from '@/ui';
import { HeroPortrait, type PicturedHero } from '@/widgets/heroes/HeroPortrait';
import { LordFigure } from '@/widgets/LordPortrait';
import css from './pvp.module.css';
import { forcesOf, isReady } from './rooms';

/**
 * The portrait places drawn for a player, however few heroes he has; past the last hero,
 * heroes[place] is undefined.
 */
const PLACES = [0, 1, 2, 3, 4];

const SIDES = {
  attack: { title: '进攻', list: 'attackList', unready: '' },
  defend: { title: '防守', list: 'deffendList', unready: '未准备' },
};

interface RoomSideProps {
  side: keyof typeof SIDES;
  players: readonly SimplePlayerInfoBean[];
  ownerId: number;
  /** The heroes that a player has picked, of which the server does not know yet. */
  draft: { playerId: number; heroes: readonly PicturedHero[] };
}

function Status({ player, side, ownerId }: RoomSideProps & { player: SimplePlayerInfoBean }) {
  // The owner label belongs to the attacking side alone. An attacker who is neither owner nor
  // ready gets an empty label, a defender who isn't ready gets a dim text.
  if (side === 'attack' && player.playerId === ownerId) return <Label color="#ebc80e">房主</Label>;
  return isReady(player) ? <Label color="#18eb0e">已准备</Label> : <Label tone="dim">{SIDES[side].unready}</Label>;
}

function Contender(props: RoomSideProps & { player: SimplePlayerInfoBean }) {
  const { player, draft } = props;
  const forces = forcesOf([player]);
  // The draft stands in only while the bean of that same player holds no heroes; from the first
  // hero on, the server's list wins. The counts come from forces and stay 0 while a draft is
  // shown.
  const isDraft = forces.heroes === 0 && player.playerId === draft.playerId;
  const heroes = isDraft ? draft.heroes : present(player.heros);
  return (
    <Column grow gap={12}>
      <Row gap={32}>
        <LordFigure iconId={player.iconId} width={240} height={306} fading />
        <Column grow gap={8}>
          <Label title size="huge" tone="gold" truncate outlined>
            {player.playerName}
          </Label>
          <Label tone="gold">{player.level}级</Label>
          <Label>武将：{forces.heroes}</Label>
          <Label>兵力：{forces.troops}</Label>
          <Label name="txt_status" title size="huge" outlined>
            <Status {...props} />
          </Label>
        </Column>
      </Row>
      <Row justify="center" gap={8}>
        {PLACES.map((place) => (
          <HeroPortrait key={place} hero={heroes[place]} size={116} showLevel />
        ))}
      </Row>
    </Column>
  );
}

/** One camp of a room: its players, their heroes, and the sum of their forces. */
export function RoomSide(props: RoomSideProps) {
  const { side, players } = props;
  const { heroes, troops } = forcesOf(players);
  return (
    <Column name={side} grow height={660} gap={8} padding={16} class={css.side}>
      {players.length > 0 && <Picture path={`fight/side/${side}`} backdrop class={css.army} />}
      <Label title size="huge" align="center" outlined>
        {SIDES[side].title}
      </Label>
      <List
        name={SIDES[side].list}
        bare
        items={players}
        empty="虚位以待"
        render={(player) => <Contender {...props} player={player} />}
      />
      <Divider />
      <Row justify="evenly">
        <Label tone="gold">总武将：{heroes}</Label>
        <Label tone="gold">总兵力：{troops}</Label>
      </Row>
    </Column>
  );
}
