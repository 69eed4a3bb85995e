import { useLayoutEffect, useRef } from 'preact/hooks';

/** The blurs of the shadows that the lands throw on the paper around them: a line of ink, and then a haze. */
const OUTLINE = [2, 8];

/** The nations' lands, in the pixels that the map gives. */
export function Territories({ size, rgb }: { size: number; rgb: Uint32Array<ArrayBuffer> }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useLayoutEffect(() => {
    const board = canvas.current?.getContext('2d');
    if (!board) return;
    board.putImageData(new ImageData(new Uint8ClampedArray(rgb.buffer), size), 0, 0);
    Object.assign(board, { globalCompositeOperation: 'destination-over', shadowColor: '#2b2017' });
    for (const shadowBlur of OUTLINE) {
      board.shadowBlur = shadowBlur;
      board.drawImage(board.canvas, 0, 0);
    }
  }, [size, rgb]);
  return <canvas ref={canvas} width={size} height={size} data-anchor="territories" />;
}
