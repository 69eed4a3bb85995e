/** The home city's ground, centred on the map's origin. */
export const HOME_GROUND = { width: 4096, height: 3584 } as const;

const TILE = 512;
/** Tiles reach under their neighbours, so that no seam shows when they are scaled. */
const OVERLAP = 4;

/** The pictures that the ground is cut into, with y downward. */
export function homeGroundTiles() {
  const { width, height } = HOME_GROUND;
  const columns = width / TILE;
  return Array.from({ length: columns * (height / TILE) }, (_, index) => {
    const [column, row] = [index % columns, Math.floor(index / columns)];
    return {
      path: `home/ground/${column}_${row}`,
      left: column * TILE - width / 2,
      top: row * TILE - height / 2,
      width: Math.min(TILE + OVERLAP, width - column * TILE),
      height: Math.min(TILE + OVERLAP, height - row * TILE),
    };
  });
}
