/*
 * Shows one technology with its effects and requirements, and lets the player start, hasten or
 * cancel its research. Opening stores the record, but rendering and confirming read it through the
 * tech getter, which prefers the manager's current one. If the technology is being researched in
 * the fief in view, the lower part shows progress with its two buttons; otherwise it shows the
 * button that leads to techConfirm. Both starting and cancelling ask first and check again once
 * the player agrees, because pushes can change stocks and levels while the question stands.
 */
import { signal } from '@preact/signals';
import { requireResources } from '@/game/items/costs';
import { SpeedUpManager } from '@/game/speedups/SpeedUpManager';
import { FieldData } from '@/game/state/FieldData';
import { playerRecord } from '@/game/state/playerRecord';
import { cancelResearch, startResearch } from '@/game/tech/research';
import type { Tech } from '@/game/tech/Tech';
import { TechManager } from '@/game/tech/TechManager';
import { AssetConst } from '@/platform/AssetConst';
import { TechLogic } from '@/rules/pricing/TechLogic';
import { TechInfo } from '@/rules/tech/TechInfo';
import { TextUtils, texts } from '@/rules/text';
import {
  BaseDialog,
  Button,
  Column,
  DialogConst,
  Divider,
  guide,
  Heading,
  Label,
  List,
  openDialog,
  Picture,
  Plate,
  RichText,
  Row,
  Spacer,
  Window,
} from '@/ui';
import { Showcase } from '@/widgets/Showcase';
import { RequirementLine } from './RequirementLine';
import { ResearchBar } from './ResearchBar';
import { isMet, requirementsOf } from './requirements';

const t = texts('ui-tech');

/** One technology: what it does, what its next level needs, and its research. */
export class TechSure1Dialog extends BaseDialog<{ tech: Tech }> {
  /**
   * The record as it was handed over. Read it through the tech getter, not directly.
   */
  private readonly opened = signal<Tech | undefined>(undefined);

  override open({ tech }: { tech: Tech }) {
    this.opened.value = tech;
  }

  override render() {
    const { tech } = this;
    if (!tech) return null;
    // Built anew at each render from the current record, so the list and the state of the button
    // agree.
    const requirements = requirementsOf(tech.bean);
    // Where the academy is too low the button still takes a tap, to say so.
    const isCapped = requirements.some((each) => each.kind === 'academy' && !isMet(each));
    // Barred means that something is unmet or a research is under way. At level 3 the academy must
    // be at 4: if it is at 3, the button is grey but still takes the tap, and techConfirm answers
    // it. With the academy at 4 and copper short, the button is disabled outright.
    const isBarred = !requirements.every(isMet) || TechManager.instance.getStudyingIng();
    return (
      <Window title="科技研究" size="small" width={1420} row onClose={() => this.onClose()}>
        <Effects tech={tech} />
        <Column grow>
          <Heading>研究条件</Heading>
          <List
            name="list"
            label="研究条件"
            items={requirements}
            render={(each) => <RequirementLine requirement={each} />}
          />
          {tech.bean.fiefId === FieldData.instance.lastId.value ? (
            this.renderResearch(tech)
          ) : (
            <Row justify="center">
              <Button
                name="btn_study"
                size="large"
                grey={isCapped}
                disabled={isBarred && !isCapped}
                onClick={() => this.techConfirm(false)}
              >
                研 究
              </Button>
            </Row>
          )}
        </Column>
      </Window>
    );
  }

  /** Asks whether to research the next level, with gold in place of its copper or without. */
  techConfirm(withGold: boolean) {
    // Taken once, so the question and its answer concern the same technology.
    const { tech } = this;
    if (!tech) return;
    const { type, level } = tech.bean;
    // The rule of the level to be reached; it carries the price. There is none beyond the last
    // level.
    const next = TechManager.instance.getRule(type, level + 1);
    // The same bound as the academy requirement: from level 3, an academy at 3 is refused and one
    // at 4 passes.
    if (!next || level >= TechManager.instance.getTechLevel()) {
      this.showMsg(t('building_info_tech.等级已满'));
      this.report('refused');
      return;
    }
    // Both questions take the same fields and differ in the coin: the copper price as it stands,
    // or a gold price worked out from that copper and the player's level.
    const question = t(withGold ? 'building_info_tech.黄金确认' : 'building_info_tech.铜币确认', {
      coin: withGold ? TechLogic.upLvNeedGold(next.copper, playerRecord.value.level) : next.copper,
      tech: next.needpoint,
      'tech.name': TextUtils.deleSpace(tech.type.name),
      level: level + 1,
    });
    this.confirm(question, () => {
      // Stocks are checked at the moment of agreement, as they may have shrunk since the question
      // was asked. With gold no copper is asked for, but the tech points are needed either way.
      if (!requireResources({ copper: withGold ? 0 : next.copper, tech: next.needpoint })) return;
      startResearch(type, withGold);
      // Outside a running guide the dialog stays open, and turns to the progress view once the
      // record names the fief in view.
      if (guide.running) this.onClose();
    });
  }

  /** A new login replaces the manager's records, and only those follow the pushes. */
  private get tech(): Tech | undefined {
    const opened = this.opened.value;
    // Found by type, since the object itself may no longer be the manager's. If the manager has no
    // such record, the one handed over still serves.
    return opened && (TechManager.instance.getTech(opened.bean.type) ?? opened);
  }

  /**
   * The lower part while this technology is being researched in the fief in view.
   */
  private renderResearch(tech: Tech) {
    // Speeding up has a screen of its own, so this dialog closes behind it.
    const speedUp = () => {
      SpeedUpManager.instance.openSpeedTech(tech);
      this.onClose();
    };
    return (
      <Column name="teching">
        <ResearchBar tech={tech} />
        <Row justify="center" gap={40}>
          <Button name="btn_cancleUp" kind="lacquer" onClick={() => this.offerCancel(tech)}>
            取消研究
          </Button>
          <Button name="btn_speed" onClick={speedUp}>
            加 速
          </Button>
        </Row>
      </Column>
    );
  }

  private offerCancel(tech: Tech) {
    // Holds the record as it was when the question was asked. The comparison below relies on an
    // update putting a new bean on the technology: asked at level 3 and finished to 4 in the
    // meantime, the two differ, no cancellation is sent and the dialog just closes.
    const { bean } = tech;
    this.confirm(t('building_info_tech.取消确认'), () => {
      // The next level may be under way by now.
      if (tech.bean.level === bean.level) cancelResearch(bean);
      this.onClose();
    });
  }
}

/**
 * The left side: what the technology gives now and what it would give one level higher.
 */
function Effects({ tech }: { tech: Tech }) {
  const { type, level } = tech.bean;
  // A level without a rule counts as an effect of 0.
  const current = TechManager.instance.getRule(type, level)?.funcValue ?? 0;
  // Past the last level there is no rule, so the current figure is repeated and both lines read
  // the same.
  const next = TechManager.instance.getRule(type, level + 1)?.funcValue ?? current;
  return (
    <Column name="click" width={540} gap={12}>
      <Showcase
        scenery="scene/library"
        height={330}
        caption={
          <Row>
            <Label size="huge" tone="gold" title>
              {tech.type.name}
            </Label>
            <Label>{`${level}级`}</Label>
          </Row>
        }
      >
        <Picture src={AssetConst.getTechIdUrl(type)} size={170} />
      </Showcase>
      <Plate gap={8} padding={28} style={{ flexGrow: 1 }}>
        <Label tone="dim">{t('building_info_tech.当前等级')}</Label>
        <RichText text={TechInfo.instance.getEffect(type, current)} />
        <Divider />
        <Label tone="green">{t('building_info_tech.下一等级')}</Label>
        <RichText text={TechInfo.instance.getEffect(type, next)} />
        <Spacer />
        <Row justify="center">
          <Button
            name="btn_look"
            kind="dark"
            size="small"
            icon="search"
            onClick={() => openDialog(DialogConst.TechSure2Dialog, { tech })}
          >
            属性详情
          </Button>
        </Row>
      </Plate>
    </Column>
  );
}
