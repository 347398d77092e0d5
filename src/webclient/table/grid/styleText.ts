import { addAlphaToColor } from '../../common/colours/mixing';
import type { cBIFLXCell } from './cell';
import type { CellLook } from './look';

const ALIGNMENTS = ['TEXT-ALIGN: left', 'TEXT-ALIGN:center'];
const CENTRED = [' BACKGROUND-REPEAT: no-repeat', ' BACKGROUND-POSITION: center center'];

/** What a style says besides the fonts and the text colour of a look. */
interface StyleParts {
  readonly background: string;
  readonly picture: readonly string[];
  readonly isHeader?: boolean;
  readonly hasPointer?: boolean;
  readonly withAlignment?: boolean;
}

export interface StyleChoice {
  isHeader?: boolean | undefined;
  showsAlarmImage?: boolean | undefined; // once and centred, instead of behind the whole cell
  picturePath?: string | undefined; // in front of "images/"
  mayDrill?: boolean | undefined;
  stageBackColor?: string | undefined; // behind the table: a cell of that colour lets it show through, a header is white there
  withAlignment?: boolean | undefined;
  bodyStyle?: string | undefined; // what it says already is left out
  opacity?: number | undefined; // of the background
}

export const styleText = {
  /** The same as `cellStyleText`, each property followed by the separator. */
  _get_Style(
    this: cBIFLXCell,
    showsAlarmImage?: boolean,
    isHeader?: boolean,
    picturePath?: string,
    mayDrill?: boolean,
    stageBackColor?: string,
    withAlignment?: boolean,
    separator = '',
    bodyStyle?: string,
    opacity?: number,
  ): string {
    const choice = { showsAlarmImage, isHeader, picturePath, mayDrill, stageBackColor, withAlignment, bodyStyle };
    return cellStyleText(this, { ...choice, opacity }, separator);
  },
};

/** The cell's look as a style text, which is not escaped. */
export function cellStyleText(cell: cBIFLXCell, choice: StyleChoice = {}, separator = ''): string {
  const { isHeader = false, withAlignment = true } = choice;
  const parts = {
    background: background(cell.BackColor, choice.stageBackColor ?? '', isHeader, choice.opacity ?? 1),
    picture: backgroundPicture(cell.Picture, choice.picturePath ?? '', choice.showsAlarmImage ?? false),
    isHeader,
    hasPointer: cell.EAS !== '' && (choice.mayDrill ?? true),
    withAlignment,
  };
  return lookStyle(cell.look, parts, choice.bodyStyle, separator);
}

/** A look as a style text without what `known` says already, not escaped. */
export function lookStyle(
  look: CellLook,
  { background, picture, isHeader = false, hasPointer = false, withAlignment = true }: StyleParts,
  known = '',
  separator = '',
): string {
  const properties = [
    `FONT-FAMILY:${look.FontName}`,
    `FONT-SIZE:${look.FontSize}px`,
    background,
    `COLOR:#${look.ForeColor}`,
    look.FontBold ? 'FONT-WEIGHT: bold' : isHeader && 'FONT-WEIGHT: normal',
    look.FontItalic && 'FONT-STYLE: italic',
    look.FontUnderline && 'TEXT-DECORATION: underline',
    ...picture,
    hasPointer && 'cursor:pointer',
    withAlignment && (ALIGNMENTS[look.Alignment] ?? 'TEXT-ALIGN: right'),
  ];
  return properties
    .filter((property) => property && !known.includes(property))
    .map((property) => `${property};${separator}`)
    .join('');
}

function background(colour: string, stageBackColor: string, isHeader: boolean, opacity: number): string {
  if (colour === stageBackColor) return isHeader ? backColour('FFFFFF', opacity) : '';
  if (colour === '000000') return stageBackColor === '' ? '' : backColour('FFFFFF', opacity);
  return backColour(colour, opacity);
}

export function backColour(colour: string, opacity: number): string {
  return `BACKGROUND-COLOR:${colour === 'transparent' ? colour : addAlphaToColor(`#${colour}`, opacity).alpha}`;
}

/** Alone in the middle of the cell, or filling it. The picture may have the path in front already. */
export function backgroundPicture(picture: string, path: string, isCentred: boolean): string[] {
  const name = picture.trim().replace(/[ \n\r()'"\\]/g, hexadecimal);
  if (name === '') return [];
  const folder = `${path}images/`;
  const image = `BACKGROUND-IMAGE: url(${folder}${isCentred ? name : name.replace(folder, '')})`;
  return isCentred ? [image, ...CENTRED] : [image];
}

/** As addresses write a sign that would end them in a style. */
function hexadecimal(sign: string): string {
  return `%${sign.charCodeAt(0).toString(16).padStart(2, '0')}`;
}
