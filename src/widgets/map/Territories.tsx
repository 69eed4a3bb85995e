import { useEffect, useRef } from 'preact/hooks';

const INK = '#2b2017';
/** The shadow is a copy of the lands this many times smaller. Drawn at full size it is soft, and far cheaper than a blur. */
const SHRUNK = 8;

function shadowOf(lands: HTMLCanvasElement): HTMLCanvasElement {
  const shadow = document.createElement('canvas');
  shadow.width = shadow.height = Math.ceil(lands.width / SHRUNK);
  const board = shadow.getContext('2d');
  if (!board) return shadow;
  board.drawImage(lands, 0, 0, shadow.width, shadow.height);
  board.globalCompositeOperation = 'source-in';
  board.fillStyle = INK;
  board.fillRect(0, 0, shadow.width, shadow.height);
  return shadow;
}

/** The nations' lands, in the pixels that the map gives, with a shadow on the paper around them. */
export function Territories({ size, rgb }: { size: number; rgb: Uint32Array<ArrayBuffer> }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  // Only after the paper has been shown, so that a slow phone doesn't stand still for both at once.
  useEffect(() => {
    const board = canvas.current?.getContext('2d');
    if (!board) return;
    board.putImageData(new ImageData(new Uint8ClampedArray(rgb.buffer), size), 0, 0);
    board.globalCompositeOperation = 'destination-over';
    board.drawImage(shadowOf(board.canvas), 0, 0, size, size);
  }, [size, rgb]);
  return <canvas ref={canvas} width={size} height={size} data-anchor="territories" />;
}
