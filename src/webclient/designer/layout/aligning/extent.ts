/** The box around several others. */
interface Extent {
  maxX: number;
  minX: number;
  maxY: number;
  minY: number;
}
interface Corner {
  left: number;
  top: number;
}

/** Widens an extent by two boxes: their corners, their sizes and what it has been so far. */
export function checkMaxMinPos(
  a: Corner,
  b: Corner,
  aWidth: number,
  aHeight: number,
  bWidth: number,
  bHeight: number,
  maxX: number,
  minX: number,
  maxY: number,
  minY: number,
): Extent {
  return {
    maxX: Math.max(maxX, a.left + aWidth, b.left + bWidth),
    minX: Math.min(minX, a.left, b.left),
    maxY: Math.max(maxY, a.top + aHeight, b.top + bHeight),
    minY: Math.min(minY, a.top, b.top),
  };
}
