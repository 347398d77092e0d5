import { PutHtmlNonChar } from '../../../common/requests/escapeCodes';
import type { cBIFLXCell } from '../../grid/cell';
import type { cBIFLXTable } from '../../grid/grid';
import type { cJovrelTableColumn } from '../column';

/** How a column looks, as dialogs ask for it. */
export const look = {
  /** "dynprop": the names of its conditional formats. */
  _getInfoWindow(this: cJovrelTableColumn, question: string): string[] | undefined {
    if (question !== 'dynprop') return undefined;
    return this.sDynProp.split('_XWSep_').flatMap((format) => {
      const name = format.split('|')[1];
      return name === undefined ? [] : [PutHtmlNonChar(name)];
    });
  },

  /** Colours and fonts for the dialog that changes them. `kind` is the letter by which it knows whose they are. */
  _getEasMDColor(this: cJovrelTableColumn, kind: string, separator: string, colours: cBIFLXTable): string {
    const { Header, Data, Guidelines, Subtotal, Total } = colours;
    return Object.entries({ Header, Data, Guidelines, Subtotal, Total })
      .map(([part, format]) => part.toUpperCase() + this._getMDColorType(kind, separator, format))
      .join('|');
  },

  _getMDColorType(this: cJovrelTableColumn, kind: string, separator: string, format: cBIFLXCell): string {
    const { BackColor, ForeColor, FontName, FontSize, Picture } = format;
    return [kind, BackColor, ForeColor, FontName, FontSize, Picture].join(separator);
  },
};
