import { HeroInfo } from '@/game/heroes/HeroInfo';
import { AssetConst } from '@/platform/AssetConst';
import type { HeroBean } from '@/protocol';
import { classes, Picture, Slot, type SlotProps } from '@/ui';
import css from './HeroPortrait.module.css';

/** Any record of a hero will do: what it lacks is left out of the picture. */
export type PicturedHero = Pick<HeroBean, 'iconId'> &
  Partial<Pick<HeroBean, 'name' | 'quality' | 'jobTroop' | 'level' | 'rebirthCount'>>;

interface HeroPortraitProps extends Omit<SlotProps, 'picture'> {
  /** Without one it is an empty frame, of the given `quality`. */
  hero: PicturedHero | undefined;
  showLevel?: boolean;
}

export function JobEmblem({ jobTroop, ...props }: { jobTroop: number; size?: number; class?: string }) {
  return <Picture {...props} src={AssetConst.getHeroTypeUrl(jobTroop)} alt={HeroInfo.instance.getJobTroop(jobTroop)} />;
}

/** A hero's face in the frame of his quality, with the emblem of his profession. */
export function HeroPortrait({ hero, showLevel, ...slot }: HeroPortraitProps) {
  const quality = slot.quality ?? hero?.quality;
  return (
    <Slot
      quality={quality}
      label={hero?.name}
      count={showLevel && hero?.level !== undefined ? HeroInfo.instance.getLv(hero.level) : undefined}
      {...slot}
      picture={hero && AssetConst.getHeroUrl(hero.iconId)}
    >
      {quality ? (
        <Picture src={AssetConst.getHeroHeadUrl(quality)} class={classes(css.rim, slot.grey && css.grey)} />
      ) : null}
      {hero?.jobTroop ? <JobEmblem jobTroop={hero.jobTroop} class={classes(css.job, slot.grey && css.grey)} /> : null}
      {slot.children}
    </Slot>
  );
}
