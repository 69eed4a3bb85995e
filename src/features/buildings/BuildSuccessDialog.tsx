/*
 * Tells the player that a building has reached a new level and sets the effects of the level
 * before beside those of the new one. Limits and rule effects are worked out at once in render,
 * while the cure rates are asked for in open and join the table when they arrive. During the guide
 * the buttons give way to one press area that closes the dialog.
 */
import { signal } from '@preact/signals';
import { askForRates } from '@/game/troops/hospital';
import { AssetConst } from '@/platform/AssetConst';
import { BuildingBean } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { cureChanges } from '@/rules/buildings/levelChanges';
import { colored, markup } from '@/rules/text';
import { BaseDialog, Button, guide, openView, PanelConst, Picture, Plate, Pressable, RichText, Window } from '@/ui';
import { type EffectLine, EffectTable } from '@/widgets/EffectTable';
import { Showcase } from '@/widgets/Showcase';
import css from './buildings.module.css';
import { cureLines, limitLine, ruleLines } from './effectLines';

/** Announces a building's new level and what it has brought. */
export class BuildSuccessDialog extends BaseDialog<BuildingBean> {
  private readonly building = signal(BuildingBean.create({}));
  private readonly cures = signal<readonly EffectLine[]>([]);

  override open(building: BuildingBean) {
    this.building.value = building;
    // Cleared first, or the rates of the building shown before would stand under the new one until
    // the answer comes.
    this.cures.value = [];
    askForRates(building, ({ lastbuilding, curebuilding }) => {
      // An answer that comes after another building has been opened is dropped.
      if (this.building.value === building) this.cures.value = cureLines(cureChanges(lastbuilding, curebuilding));
    });
  }

  override render() {
    const { type, level } = this.building.value;
    // The bean already carries the new level, so a building that has just reached 5 compares 4
    // with 5. The cure lines come last, so their late arrival does not move the others.
    const lines = [limitLine(type, level - 1, level), ...ruleLines(type, level - 1, level), ...this.cures.value];
    const footer = !guide.running && (
      <>
        <Button name="btn_cancel" kind="lacquer" onClick={() => this.onClose()}>
          明 白 了
        </Button>
        <Button name="btn_upgrade" onClick={() => this.upgradeAgain()}>
          继续升级
        </Button>
      </>
    );
    return (
      <>
        <Window title="建造完成" size="small" footer={footer}>
          <Showcase
            scenery="scene/plot_wide"
            height={380}
            caption={
              <RichText
                size="huge"
                bold
                text={markup`${BuildingInfo.instance.getName(type)}${colored('#18eb0e', `${level}级`)}`}
              />
            }
          >
            <Picture src={AssetConst.getBuildSmallUrl(type)} size={240} />
          </Showcase>
          <Plate class={css.gains}>
            <EffectTable lines={lines} titles={['效果', `${level - 1}级`, `${level}级`]} />
          </Plate>
        </Window>
        {guide.running && <Pressable label="关闭" class={css.anywhere} onClick={() => this.onClose()} />}
      </>
    );
  }

  /**
   * Nothing in this class clears the building on closing, so it can still be handed on.
   */
  private upgradeAgain() {
    this.onClose();
    openView(PanelConst.BuildingView, this.building.value);
  }
}
