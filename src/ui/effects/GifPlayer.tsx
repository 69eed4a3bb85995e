import { useEffect } from 'preact/hooks';
import { assets } from '@/platform/assets';
import { Picture, type PictureProps } from '../kit/pictures';

interface GifPlayerProps extends Omit<PictureProps, 'src'> {
  /** A stopped animation is hidden. */
  stopped?: boolean;
}

/** An animated GIF from the assets, at its own size and pace; the browser decodes and plays it. */
export function GifPlayer({ stopped, ...picture }: GifPlayerProps) {
  const { path } = picture;
  useEffect(() => {
    if (path && !assets.has(path)) console.error(`Unknown animation: ${path}`);
  }, [path]);
  return stopped ? null : <Picture {...picture} style={{ flex: 'none', alignSelf: 'center', ...picture.style }} />;
}
