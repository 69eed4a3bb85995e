/*
 * Draws the formation buttons and the target's name, and passes a pressed number to `onPick`
 * without changing any choice itself.
 */
import { Button, Glyph, Label, Row, Spacer } from '@/ui';

/**
 * Each number is caption, button name and the value for `onPick`, which the hero picker uses to
 * look up the members.
 */
const FORMATIONS = [1, 2, 3];

interface FormationBarProps {
  target: string | undefined;
  onPick: (formation: number) => void;
}

/** Above the hero picker: a button for each formation, and the name of the target. */
export function FormationBar({ target, onPick }: FormationBarProps) {
  return (
    <Row grow align="center">
      <Label tone="dim">编队</Label>
      {FORMATIONS.map((number) => (
        <Button
          key={number}
          name={`btn_formation${number}`}
          kind="dark"
          size="small"
          icon="formation"
          label={`编队${number}`}
          onClick={() => onPick(number)}
        >
          {number}
        </Button>
      ))}
      <Spacer />
      {target && <Glyph icon="flag" size={40} tone="gold" />}
      <Label title size="large" tone="gold">
        {target}
      </Label>
    </Row>
  );
}
