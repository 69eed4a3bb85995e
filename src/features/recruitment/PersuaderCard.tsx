/*
 * Shows the chosen persuader with his glamour and his success figure, and keeps no state of its
 * own. The portrait and the button both call `onReplace`, so the parent decides what a replacement
 * means.
 */
import { HeroUtil } from '@/game/heroes/HeroUtil';
import type { HeroBean } from '@/protocol';
import { Button, Column, Fact } from '@/ui';
import { HeroCard } from '@/widgets/heroes/HeroCard';

interface PersuaderCardProps {
  name?: string;
  persuader: HeroBean;
  captive: HeroBean;
  onReplace: () => void;
}

/** The hero who does the talking, and his prospects with this captive. */
export function PersuaderCard({ name, persuader, captive, onReplace }: PersuaderCardProps) {
  // The success figure takes both heroes, so it can change with the captive while the persuader
  // stays.
  return (
    <Column grow align="center" justify="evenly">
      <HeroCard name={name} hero={persuader} size={260} onClick={onReplace} />
      <Column gap={4} width={280}>
        <Fact spread label="魅力">
          {HeroUtil.getGlamour(persuader)}
        </Fact>
        <Fact spread label="成功系数" tone="green">
          {HeroUtil.getSuccess(persuader, captive)}
        </Fact>
      </Column>
      <Button name="btn_replace" kind="dark" size="small" icon="swap" onClick={onReplace}>
        更换武将
      </Button>
    </Column>
  );
}
