/** How a component's border and the place of its picture are coded, as styles. */

const SOLID = 'border-style: solid; border-color: #069 #666 #666 #069;';
const PLAIN = `${SOLID} border-width: 1px;`;
const RAISED = `${SOLID} border-width: 1px 3px 3px 1px;`;

const BORDERS = new Map([
  ['0', ''],
  ['2', RAISED],
  ['3', 'border-style: inset; border-width: 2px 1px 1px 2px; border-color: black silver silver black;'],
  ['4', RAISED],
  ['5', 'border: 1px inset black;'],
]);

/** The style of a border; empty for none. */
export function getBorderStyle(code: string): string {
  return BORDERS.get(code) ?? PLAIN;
}

const CENTRE = 'center center';
const POSITIONS = [
  CENTRE,
  'left top',
  'center top',
  'right top',
  'left center',
  'right center',
  'left bottom',
  'center bottom',
  'right bottom',
];
const STRETCHED = 9;
const TILED = 10;

/** The style that places a background picture. */
export function GetPicPosition(stored: number | string): string {
  const code = Number(stored);
  if (code === TILED) return 'background-repeat: repeat;';
  const size = code === STRETCHED ? ' background-size: 100% 100%;' : '';
  return `background-position: ${POSITIONS[code] ?? CENTRE}; background-repeat: no-repeat;${size}`;
}
