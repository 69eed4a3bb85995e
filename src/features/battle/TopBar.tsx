/*
 * Draws the strip above the fight: pictures of the weather and terrain, and below them a mirrored
 * pair of panels with each side's players, remaining strength and bar. Most of it comes from the
 * parsed report and stays fixed, while the strengths arrive as a signal that changes as the replay
 * runs.
 */
import type { ReadonlySignal } from '@preact/signals';
import { AssetConst } from '@/platform/AssetConst';
import { Column, Label, Picture, ProgressBar, Row } from '@/ui';
import css from './Fight.module.css';
import type { BattleReport, Strengths } from './parseReport';
import { WEATHERS } from './weather';

interface TopBarProps {
  report: BattleReport;
  strengths: ReadonlySignal<Strengths>;
}

function Side({ report, strengths, side }: TopBarProps & { side: keyof Strengths }) {
  const attack = side === 'attack';
  // The first word only names the elements, as in txt_defend and bar_defend; the key into the
  // strengths is 'defence'.
  const [name, role] = attack ? ['attack', '攻方'] : ['defend', '守方'];
  // A player who leads several heroes is listed once, at the place of the first.
  const fighters = new Set(report.heros.filter((hero) => hero.attack === attack).map(({ playerName }) => playerName));
  // Reading the signal here subscribes this panel to it, so a change redraws the panels and not
  // the pictures above.
  const strength = strengths.value[side];
  return (
    <Column grow gap={4} class={css.side}>
      <Row justify="between" class={attack ? undefined : css.reversed}>
        <Label truncate>
          <Label tone="gold">{role}</Label> {[...fighters].join('、')}
        </Label>
        <Label name={`txt_${name}`} bold>
          {strength}
        </Label>
      </Row>
      <ProgressBar
        name={`bar_${name}`}
        label={`${role}兵力`}
        class={attack ? undefined : css.mirrored}
        height={26}
        tone={attack === report.viewerIsAttack ? 'red' : 'blue'}
        value={strength}
        max={report.fullStrength[side]}
      />
    </Column>
  );
}

/** The two sides' strengths, with the weather and the terrain. */
export function TopBar(props: TopBarProps) {
  const { weather, terrain } = props.report;
  return (
    <>
      <Row class={css.conditions} gap={12}>
        <Picture name="p1" src={AssetConst.getWeatherUrl(weather)} alt={WEATHERS[weather]?.name} size={84} round />
        <Picture name="p2" src={AssetConst.getFiefUrl(terrain)} alt="地形" size={84} round />
      </Row>
      <div class={css.topbar} data-surface="dark">
        <Side {...props} side="attack" />
        <span class={css.seal}>战</span>
        <Side {...props} side="defence" />
      </div>
    </>
  );
}
