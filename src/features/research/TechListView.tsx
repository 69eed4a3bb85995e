/*
 * Shows the academy as a strip with the tech points and the running research, above a grid of
 * technologies. The research in question is the one of the fief in view, and it decides the strip,
 * the selected entry and which taps are let through. A tap on an entry goes through choose, which
 * either refuses with a message or remembers the type and opens the dialog for that technology.
 * When the guide sends the player here, opening the view also scrolls the grid to the technology
 * concerned.
 */
import { signal } from '@preact/signals';
import { GuideManager } from '@/game/guide/GuideManager';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { SpeedUpManager } from '@/game/speedups/SpeedUpManager';
import { FieldData } from '@/game/state/FieldData';
import type { Tech } from '@/game/tech/Tech';
import { TechManager } from '@/game/tech/TechManager';
import { AssetConst } from '@/platform/AssetConst';
import { TechConstants } from '@/protocol';
import { colored, markup, texts } from '@/rules/text';
import {
  BaseView,
  Button,
  Column,
  DialogConst,
  Grid,
  guide,
  Label,
  ListHandle,
  openDialog,
  Picture,
  Plate,
  ProgressBar,
  RichText,
  Row,
  Window,
} from '@/ui';
import { ResourceIcon } from '@/widgets/items/ResourceIcon';
import { ResearchBar } from './ResearchBar';
import css from './research.module.css';

/**
 * Texts of this feature, looked up by key.
 */
const t = texts('ui-tech');
/**
 * Serves both as the figure after the slash in the strip and as the full length of the level bars.
 */
const { MAX_TEHC_LEVEL } = TechConstants;

/**
 * A function and not a stored value: render and choose each ask again, so a tap is judged by the
 * research that runs at that moment and in the fief then in view.
 */
const studiedHere = () => TechManager.instance.getStudyingTech(FieldData.instance.lastId.value);

/** The academy: every technology, and the research that runs in the fief in view. */
export class TechListView extends BaseView {
  /** The type last tapped. */
  private readonly tapped = signal<number | undefined>(undefined);
  /**
   * Ties the grid to this class, so that openGuide can scroll it from outside the render.
   */
  private readonly handle = new ListHandle();

  override open() {
    this.report('rows', TechManager.instance.getTechs());
    // The id is taken as a technology type, and only while the guide is hinting.
    if (guide.hinting) this.openGuide(GuideManager.instance.gid);
  }

  override render() {
    // While a research runs here, its entry is the selected one and the tapped type has no say.
    // Without one, the entry of the tapped type is selected. The same value picks the strip and
    // marks the entry as being studied.
    const teching = studiedHere();
    return (
      <Window title="太学院" size="full" onClose={() => this.onClose()}>
        <Row align="stretch" height={140}>
          <TechPoints />
          {teching ? (
            <Research tech={teching} />
          ) : (
            <Plate grow row justify="center">
              <Label tone="dim">选择一项科技开始研究</Label>
            </Plate>
          )}
        </Row>
        <Grid
          name="list"
          label="科技"
          columns={5}
          handle={this.handle}
          items={TechManager.instance.getTechs()}
          selected={(tech) => (teching ? tech === teching : tech.bean.type === this.tapped.value)}
          onSelect={(tech) => this.choose(tech)}
          empty="暂无科技"
          render={(tech, _, selected) => <Entry tech={tech} selected={selected} studied={tech === teching} />}
        />
      </Window>
    );
  }

  /**
   * Turns a tap on an entry into the dialog for that technology.
   */
  private choose(tech: Tech) {
    const teching = studiedHere();
    // The running technology itself passes, since its dialog is where the research can be sped up
    // or cancelled. Any other is refused before the selection changes.
    if (teching && teching !== tech) return this.showMsg(t('building_info_tech.研究中'));
    // The type is kept, not the object, so the selection still matches when the manager's records
    // are replaced.
    this.tapped.value = tech.bean.type;
    openDialog(DialogConst.TechSure1Dialog, { tech });
  }

  /** Brings the technology that the player was sent to into view. */
  private openGuide(type: number | null) {
    // The grid is fed from the same getTechs list, so an index found here is also a position in
    // the grid. A null type matches no technology and gives -1.
    const row = TechManager.instance.getTechs().findIndex(({ bean }) => bean.type === type);
    if (row >= 0) this.handle.scrollTo(row, 'auto');
    // Reported in both cases, so that a target from an earlier opening doesn't linger when nothing
    // is found.
    this.report('target', row >= 0 ? row : undefined);
  }
}

/**
 * The stock of tech points against its cap, with the rate at which they are produced.
 */
function TechPoints() {
  const points = Resources.instance.getResourcesBeanOFid(ResourceKeys.tech);
  // Without a known cap the label reads /0 instead of undefined.
  const cap = Resources.instance.getResourcesMaxBeanOFid(ResourceKeys.tech) ?? 0;
  return (
    <Plate row width={690} gap={24}>
      <ResourceIcon id={ResourceKeys.tech} size={96} />
      <Column gap={4}>
        <RichText outlined text={markup`科技点：${points}${colored('#6a97d0', `/${cap}`)}`} />
        <Label outlined>{`科技点产量：${TechManager.instance.getTechNumAdd()}/${t('tech.xiao')}`}</Label>
      </Column>
    </Plate>
  );
}

/**
 * The strip for a running research. Its progress and remaining time are left to ResearchBar, which
 * ticks by itself.
 */
function Research({ tech }: { tech: Tech }) {
  const { type, level } = tech.bean;
  return (
    <Plate name="teching" grow row gap={24}>
      <Picture src={AssetConst.getTechIdUrl(type)} size={100} />
      <Column grow gap={8}>
        <RichText text={markup`${tech.type.name}（${colored('#18eb0e', level)}/${MAX_TEHC_LEVEL}）`} />
        <ResearchBar tech={tech} />
      </Column>
      <Button name="btn_speed" onClick={() => SpeedUpManager.instance.openSpeedTech(tech)}>
        加 速
      </Button>
    </Plate>
  );
}

/**
 * One entry of the grid. Its second line holds the level and then either the notice of a running
 * research or a bar; at level 5 the bar is filled to 5 parts of the highest level.
 */
function Entry({ tech, selected, studied }: { tech: Tech; selected: boolean; studied: boolean }) {
  const { type, level } = tech.bean;
  return (
    <>
      <Picture src={AssetConst.getTechIdUrl(type)} size={96} />
      <Column grow gap={4}>
        <Label bold>{tech.type.name}</Label>
        <Row gap={10}>
          <Label size="small" tone={selected ? 'green' : undefined}>{`${level}级`}</Label>
          {studied ? (
            <Label class={css.pulse} size="small" tone="gold" grow align="center">
              研究中
            </Label>
          ) : (
            <ProgressBar grow label="等级" tone="gold" value={level} max={MAX_TEHC_LEVEL} />
          )}
        </Row>
      </Column>
    </>
  );
}
