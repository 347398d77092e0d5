import { addAlphaToColor } from '../../common/colours/mixing';
import type { cBIFLXCell } from './cell';

const ALIGNMENTS = ['TEXT-ALIGN: left', 'TEXT-ALIGN:center'];

export const styleText = {
  /**
   * The cell's look as a style text. `stageBackColor` is the colour behind the table: a cell of that colour lets it show
   * through, and a header is white there. What `bodyStyle` says already is left out. The text is not escaped.
   */
  _get_Style(
    this: cBIFLXCell,
    showAlarmImage = false,
    isHeader = false,
    picturePath = '',
    mayDrill = true,
    stageBackColor = '',
    withAlignment = true,
    separator = '',
    bodyStyle = '',
    opacity = 1,
  ): string {
    const properties = [
      `FONT-FAMILY:${this.FontName}`,
      `FONT-SIZE:${this.FontSize}px`,
      background(this.BackColor, stageBackColor, isHeader, opacity),
      `COLOR:#${this.ForeColor}`,
      this.FontBold ? 'FONT-WEIGHT: bold' : isHeader && 'FONT-WEIGHT: normal',
      this.FontItalic && 'FONT-STYLE: italic',
      this.FontUnderline && 'TEXT-DECORATION: underline',
      ...(showAlarmImage ? alarmImage(this.Picture, picturePath) : [backgroundImage(this.Picture, picturePath)]),
      this.EAS !== '' && mayDrill && 'cursor:pointer',
      withAlignment && (ALIGNMENTS[this.Alignment] ?? 'TEXT-ALIGN: right'),
    ];
    return properties
      .filter((property) => property && !bodyStyle.includes(property))
      .map((property) => `${property};${separator}`)
      .join('');
  },
};

function background(colour: string, stageBackColor: string, isHeader: boolean, opacity: number): string {
  const white = `BACKGROUND-COLOR:${addAlphaToColor('#FFFFFF', opacity).alpha}`;
  if (colour === stageBackColor) return isHeader ? white : '';
  if (colour === '000000') return stageBackColor === '' ? '' : white;
  if (colour === 'transparent') return 'BACKGROUND-COLOR:transparent';
  return `BACKGROUND-COLOR:${addAlphaToColor(`#${colour}`, opacity).alpha}`;
}

function alarmImage(picture: string, path: string): string[] {
  if (picture.trim() === '') return [];
  const image = `BACKGROUND-IMAGE: url(${path}images/${picture})`;
  return [image, ' BACKGROUND-REPEAT: no-repeat', ' BACKGROUND-POSITION: center center'];
}

/** The picture may have the path in front already. */
function backgroundImage(picture: string, path: string): string {
  return picture && `BACKGROUND-IMAGE: url(${path}images/${picture.replace(`${path}images/`, '')})`;
}
