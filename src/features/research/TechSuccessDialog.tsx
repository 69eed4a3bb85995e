/*
 * Announces a finished research by setting the value of the level before beside that of the level
 * just reached. Opening stores the technology in a signal, and render draws from that alone. From
 * here the player either leaves or goes straight on to the research dialog of the same technology.
 * The level in the record has to be the new one already, since the old value is found by counting
 * one back.
 */
import { signal } from '@preact/signals';
import type { Tech } from '@/game/tech/Tech';
import { AssetConst } from '@/platform/AssetConst';
import { TechConstants } from '@/protocol';
import { TechInfo } from '@/rules/tech/TechInfo';
import { TechTypeManager } from '@/rules/tech/TechTypeManager';
import { TextUtils } from '@/rules/text';
import { BaseDialog, Button, DialogConst, Label, Mark, openDialog, Paper, Picture, Row, Window } from '@/ui';
import { Showcase } from '@/widgets/Showcase';

export class TechSuccessDialog extends BaseDialog<Tech> {
  private readonly tech = signal<Tech | undefined>(undefined);

  override open(tech: Tech) {
    this.tech.value = tech;
  }

  override render() {
    const tech = this.tech.value;
    // Nothing is drawn until open has stored a technology.
    if (!tech) return null;
    const { name } = tech.type;
    const { type, level } = tech.bean;
    // Takes two steps: the figure for a level is looked up by type, then TechInfo turns it into
    // what is shown. For a record at level 4 the row reads the value at 3, an arrow and the value
    // at 4, and the line below names level 5.
    const valueAt = (at: number) => TechInfo.instance.getValue(type, TechTypeManager.instance.getFuncValue(type, at));
    // Hands on the technology this render was drawn with, then closes the announcement.
    const goOn = () => {
      openDialog(DialogConst.TechSure1Dialog, { tech });
      this.onClose();
    };
    const footer = (
      <>
        <Button name="btn_cancel" kind="lacquer" onClick={() => this.onClose()}>
          明 白 了
        </Button>
        <Button name="btn_continue" onClick={goOn}>
          继续研究
        </Button>
      </>
    );
    // At the highest level the line about the next unlock is left out, as there is no further
    // level to name.
    return (
      <Window title="研究成功" size="small" onClose={() => this.onClose()} footer={footer}>
        <Showcase
          scenery="scene/library"
          height={380}
          caption={
            <Label name="txt_now_tech" size="huge" tone="gold" bold>
              {TextUtils.deleSpace(`${name}${level}级`)}
            </Label>
          }
        >
          <Picture src={AssetConst.getTechIdUrl(type)} size={192} />
        </Showcase>
        <Paper align="center" gap={8}>
          <Row gap={28}>
            <Label size="large">{name}</Label>
            <Label size="large">{valueAt(level - 1)}</Label>
            <Mark icon="right" />
            <Label size="large" tone="green" bold>
              {valueAt(level)}
            </Label>
          </Row>
          {level < TechConstants.MAX_TEHC_LEVEL && (
            <Label name="txt_unlock" tone="dim">{`解锁${name}${level + 1}级`}</Label>
          )}
        </Paper>
      </Window>
    );
  }
}
