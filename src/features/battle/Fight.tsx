/*
 * Turns report text into a running replay and lays out its map, labels, tips and buttons. Opening
 * parses the text and starts a Replay in a scope of its own; rendering follows the replay's
 * signals and shows nothing until there is a field. Closing silences the effects, starts the music
 * of the map underneath and ends the battle.
 */
import { signal } from '@preact/signals';
import { endBattle } from '@/game/battle/endBattle';
import type { Scope } from '@/platform/Scope';
import { SoundUntils } from '@/platform/SoundUntils';
import { stageSize } from '@/platform/stage';
import { BaseView, Button, guide, MainConst, MainType } from '@/ui';
import { MapView } from '@/ui/map/MapView';
import { FieldLabels } from './FieldLabels';
import css from './Fight.module.css';
import { parseReport } from './parseReport';
import { Replay } from './Replay';
import { Tips } from './Tips';
import { TopBar } from './TopBar';

const MAP_MUSIC: Record<MainType, string> = {
  [MainType.HOME]: 'town',
  [MainType.WORLD]: 'bigmap',
  [MainType.SIEGE]: 'attackcity',
};

/** Replays a battle report in place of the map, until the player leaves its result. */
export class Fight extends BaseView<string> {
  override readonly layer = 'replay';
  override readonly modal = false;
  override readonly conceals = ['map', 'main', 'view_bottom', 'view', 'view_top'] as const;
  private readonly replay = signal<Replay | undefined>(undefined);
  private showing: Scope | undefined;

  override open(text: string) {
    // A second report may be opened while one still plays. Disposing the child scope first ends
    // what the earlier replay registered, such as its frame callback, without touching the scope
    // of the view itself.
    this.showing?.dispose();
    this.showing = this.scope.child();
    this.replay.value = new Replay(parseReport(text), this.showing, () => this.onClose());
    // Not awaited, since render waits for the field signal instead.
    void this.replay.value.start();
  }

  override onClose() {
    SoundUntils.stopEffects();
    // The map type is read at this moment, so a change made during the fight decides the music.
    SoundUntils.playMusic(MAP_MUSIC[MainConst.mainType]);
    super.onClose();
    endBattle();
  }

  override render() {
    const replay = this.replay.value;
    const field = replay?.field.value;
    if (!replay || !field) return null;
    // The grid's width decides the lock below: a grid 1200 wide on a stage 1600 wide locks the
    // map, one 2000 wide leaves it free.
    const { world, camera, gridWidth } = replay.painter;
    return (
      <>
        <MapView
          world={world}
          camera={camera}
          locked={gridWidth <= stageSize.value.width}
          onFrame={() => replay.draw()}
        >
          <FieldLabels field={field} />
        </MapView>
        <Tips control={field.tips} />
        {replay.opening.value ? (
          <p class={css.opening}>两军交战</p>
        ) : (
          <TopBar report={replay.report} strengths={replay.strengths} />
        )}
        {!guide.running && !replay.result.shown && (
          <Button name="fightB1" kind="dark" icon="fast" class={css.skip} onClick={() => replay.showResult()}>
            跳过
          </Button>
        )}
      </>
    );
  }
}
