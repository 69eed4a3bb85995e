/*
 * Lays the nations out on a strip of numbered positions that slides behind a window three cards
 * wide. The `ring` holds the shared state: arrows and taps call `turnTo` with a position, a drag
 * writes `pull`, and letting go calls `release`. The track's offset and the look of the cards are
 * derived from that state at each render. Positions are not indexes into `nations`; `cardAt` finds
 * the nation for a position.
 */
import type { TargetedPointerEvent } from 'preact';
import { useRef } from 'preact/hooks';
import { MinMapData } from '@/game/world/MinMapData';
import { AssetConst } from '@/platform/AssetConst';
import type { CreateNationResponse, NationBean } from '@/protocol';
import { range } from '@/rules/numbers';
import { texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { box, IconButton, Label, Picture, Pressable } from '@/ui';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import { holdsCapital } from './founding';
import css from './nations.module.css';
import type { Turntable } from './Turntable';

const t = texts('ui-nation');

const CARDS_IN_VIEW = 3;
/** In cards: a finger that moves less is tapping. */
const DRAG_THRESHOLD = 0.05;

/**
 * The order of the cases matters. A live nation goes by its own name; for the others the capital
 * is the title, and the note tells who holds it: the page's own side first, then any other legion
 * on the map, else nobody. A city that the map has no bean for counts as unoccupied.
 */
function caption(nation: NationBean, page: CreateNationResponse) {
  const capital = CityInfo.instance.getName(nation.capitalCityId);
  if (nation.live) return { title: nation.name, note: capital, tone: 'plain' } as const;
  if (holdsCapital(page, nation))
    return { title: capital, note: t('nation_create.已占领都城'), tone: 'green' } as const;
  return MinMapData.instance.getCityNactionBeanById(nation.capitalCityId)?.legionId
    ? ({ title: capital, note: t('nation_create.被其他玩家占领都城'), tone: 'red' } as const)
    : ({ title: capital, note: t('nation_create.未占领都城'), tone: 'gold' } as const);
}

interface Props {
  nations: readonly NationBean[];
  page: CreateNationResponse;
  ring: Turntable;
}

function Card({ nations, page, ring, position }: Props & { position: number }) {
  const nation = ring.cardAt(nations, position);
  if (!nation) return null;
  // Signed distance from the centre in cards: -1 is the left neighbour, 1 the right one.
  const offset = position - ring.centre.value;
  // While the ring moves no card is chosen, so the highlighted emblem waits until it rests.
  const isChosen = offset === 0 && !ring.isMoving;
  const emblem = isChosen ? AssetConst.getCreateNationSelectedUrl : AssetConst.getCreateNationNormalUrl;
  const { title, note, tone } = caption(nation, page);
  // Cards more than one place from the centre are inert, which keeps clicks and focus off those
  // beyond the three in view.
  return (
    <div class={css.card} style={{ left: `${position * 100}%` }} data-chosen={isChosen} inert={Math.abs(offset) > 1}>
      <Pressable name={isChosen ? 'chosen' : undefined} onClick={() => ring.turnTo(position)}>
        <Picture src={emblem(nation.nationId)} size={256} />
        <Label title size="huge" tone="gold" outlined>
          {title}
        </Label>
        <Label tone={tone} outlined>
          {note}
        </Label>
      </Pressable>
    </div>
  );
}

/** The nations as a ring of cards, three in view, turned by its arrows, a tap or a drag. */
export function NationCarousel(props: Props) {
  const { nations, ring } = props;
  const grabbedAt = useRef<number | undefined>(undefined);
  const centre = ring.centre.value;
  // Enough cards to either side that the longest turn never shows an end.
  const reach = nations.length + CARDS_IN_VIEW;
  // With 5 nations `reach` is 8, so around centre 2 the positions start at -6 and run up towards
  // 10. Cards are keyed by position, so those still in range keep their elements when the centre
  // shifts.
  const positions = range(centre - reach, centre + reach);

  const grab = ({ clientX }: PointerEvent) => {
    // A press during a turn grabs nothing, and the moves that follow it are ignored by `drag`.
    grabbedAt.current = ring.isMoving ? undefined : clientX;
  };
  const drag = ({ clientX, currentTarget, pointerId }: TargetedPointerEvent<HTMLElement>) => {
    if (grabbedAt.current === undefined) return;
    // Converts pixels to cards: on a list 900px wide, 150px to the right is a pull of 0.5, and to
    // the left -0.5.
    const pull = ((clientX - grabbedAt.current) * CARDS_IN_VIEW) / currentTarget.getBoundingClientRect().width;
    // The threshold applies while the ring is at rest. At 900px, a move of 15px gives 0.05 and
    // still counts as a tap.
    if (!ring.isMoving && Math.abs(pull) <= DRAG_THRESHOLD) return;
    // Only now, or a tap would no longer reach its card.
    currentTarget.setPointerCapture(pointerId);
    ring.pull.value = pull;
  };
  // Runs when the pointer is lifted and also when it leaves the list, even if nothing was grabbed,
  // so `release` has to cope with a call that follows no drag.
  const letGo = () => {
    grabbedAt.current = undefined;
    ring.release();
  };
  // A card stands at `position * 100%`, so the track moves back by as much. With centre 4 and a
  // pull of 0.5 it shifts by -350%, and card 4 appears half a card right of the middle.
  const track = { translate: `${(ring.pull.value - centre) * 100}%`, transitionDuration: `${ring.turningMs.value}ms` };

  return (
    <ScenicPlate scenery="scene/founding" vivid grow row align="center" gap={0}>
      <IconButton name="btn_last" icon="left" label="上一个" size={76} onClick={() => ring.turnTo(centre - 1)} />
      <div
        {...box({ name: 'list' }, css.carousel)}
        onPointerDown={grab}
        onPointerMove={drag}
        onPointerUp={letGo}
        onPointerCancel={() => (ring.pull.value = 0)}
        onPointerLeave={letGo}
      >
        <div class={css.track} style={track}>
          {positions.map((position) => (
            <Card key={position} {...props} position={position} />
          ))}
        </div>
      </div>
      <IconButton name="btn_next" icon="right" label="下一个" size={76} onClick={() => ring.turnTo(centre + 1)} />
    </ScenicPlate>
  );
}
