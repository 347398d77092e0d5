const SHAPES: readonly (readonly [code: string, name: string])[] = [
  ['-1', 'none'],
  ['0', 'square'],
  ['2', 'mult'],
  ['-2', 'suma'],
  ['3', 'triangle'],
  ['-3', 'triangleInv'],
  ['4', 'rombo'],
  ['-4', 'start'],
  ['5', 'suma'],
  ['32', 'circle'],
];

/** The wizard's name for the code of a marker, or the code for a name. A lighting behind "/" stays. */
export function GetMarkerShape(marker: string | number, isCode: boolean): string {
  const [shape, lighting] = String(marker).split('/');
  const translated = isCode
    ? (SHAPES.find(([code]) => shape !== '' && Number(code) === Number(shape))?.[1] ?? 'circle')
    : (SHAPES.find(([, name]) => name === shape)?.[0] ?? '32');
  return lighting === undefined ? translated : `${translated}/${lighting}`;
}
