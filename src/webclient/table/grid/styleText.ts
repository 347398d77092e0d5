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
  isHeader?: boolean;
  showsAlarmImage?: boolean; // once and centred, instead of behind the whole cell
  picturePath?: string; // in front of "images/"
  mayDrill?: boolean;
  stageBackColor?: string; // behind the table: a cell of that colour lets it show through, a header is white there
  withAlignment?: boolean;
  bodyStyle?: string; // what it says already is left out
  opacity?: number; // of the background
}

export const styleText = {
  /** The cell's look as a style text, which is not escaped. */
  _get_Style(this: cBIFLXCell, choice: StyleChoice = {}): string {
    const { isHeader = false, withAlignment = true } = choice;
    const parts = {
      background: background(this.BackColor, choice.stageBackColor ?? '', isHeader, choice.opacity ?? 1),
      picture: backgroundPicture(this.Picture, choice.picturePath ?? '', choice.showsAlarmImage ?? false),
      isHeader,
      hasPointer: this.EAS !== '' && (choice.mayDrill ?? true),
      withAlignment,
    };
    return lookStyle(this.look, parts, choice.bodyStyle);
  },
};

/** A look as a style text without what `known` says already, not escaped. */
export function lookStyle(
  look: CellLook,
  { background, picture, isHeader = false, hasPointer = false, withAlignment = true }: StyleParts,
  known = '',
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
    .map((property) => `${property};`)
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
  const name = picture.trim().replaceAll(' ', '%20');
  if (name === '') return [];
  const folder = `${path}images/`;
  const image = `BACKGROUND-IMAGE: url(${folder}${isCentred ? name : name.replace(folder, '')})`;
  return isCentred ? [image, ...CENTRED] : [image];
}
