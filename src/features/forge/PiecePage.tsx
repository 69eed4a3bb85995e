import { computed, signal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { FieldManager } from '@/game/fief/FieldManager';
import type { PlayerEquipBean } from '@/protocol';
import { BaseView, Choice, Column, Empty, Label, ListHandle, Plate, Tag, VirtualList } from '@/ui';
import { PieceSlot } from '@/widgets/items/PieceSlot';
import { Bench, LIST_WIDTH } from './Bench';
import type { Flourish } from './Flourish';
import { Exhibit } from './Hearth';
import { ALL_PARTS, type PartFilter, type Piece, piecesOfPart } from './pieces';
import { NO_EQUIPMENT } from './wording';

function renderPiece({ equip, type }: Piece) {
  const wearer = FieldManager.instance.getHeroBean(equip.heroId);
  return (
    <>
      <PieceSlot piece={equip} size={92} />
      <Label grow bold quality={equip.quality} truncate>
        {type.name}
      </Label>
      {wearer && (
        <Column align="center" gap={2}>
          <Tag name="zhuangbeizhong">装备中</Tag>
          <Label size="small">{wearer.name}</Label>
        </Column>
      )}
    </>
  );
}

/** A page of the smithy that works on one of the player's own pieces, picked from a list. */
export abstract class PiecePage extends BaseView<PartFilter> {
  private readonly part = signal(ALL_PARTS);
  private readonly handle = new ListHandle();
  protected readonly pieces = computed(() => piecesOfPart(this.part.value).filter((piece) => this.accepts(piece)));
  private readonly choice = new Choice(
    () => this.pieces.value,
    ({ equip }) => equip.id,
    this.heir,
  );

  protected readonly flourish: Flourish | undefined = undefined;

  /** What is chosen once the work has taken the chosen piece from the list. */
  protected get heir(): 'neighbour' | 'nothing' {
    return 'neighbour';
  }

  protected abstract renderBench(piece: Piece): ComponentChildren;

  protected accepts(_piece: Piece): boolean {
    return true;
  }

  protected renderIdleBench(): ComponentChildren {
    const hasPieces = this.pieces.value.length > 0;
    const note = hasPieces ? '请选择装备' : NO_EQUIPMENT;
    return (
      <Bench exhibits={<Exhibit name="no" type={undefined} note={note} flourish={this.flourish} />}>
        {hasPieces ? <Empty>从列表中选择一件装备</Empty> : undefined}
      </Bench>
    );
  }

  /** Whether the player has turned to another piece meanwhile. One that is no longer listed was in view till then. */
  protected hasLeft({ id }: PlayerEquipBean): boolean {
    return this.choice.item?.equip.id !== id && this.pieces.value.some(({ equip }) => equip.id === id);
  }

  override open({ part }: PartFilter) {
    this.part.value = part;
    this.choice.select(0);
    this.handle.scrollTo(0);
  }

  override render() {
    const piece = this.choice.item;
    return (
      <>
        <Plate width={LIST_WIDTH} padding={14}>
          <VirtualList
            name="list"
            label="装备"
            rowHeight={120}
            handle={this.handle}
            items={this.pieces.value}
            selected={this.choice.row.value}
            onSelect={(_, row) => this.choice.select(row)}
            empty={NO_EQUIPMENT}
            render={renderPiece}
          />
        </Plate>
        {piece ? this.renderBench(piece) : this.renderIdleBench()}
      </>
    );
  }
}
