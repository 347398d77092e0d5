/** The fonts and colours that a table template gives to a table that is made anew, such as that of a new analysis. */
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';

interface TemplateColours {
  back: string;
  text: string;
  headerText: string;
  grid: string;
}

const PLAIN: TemplateColours = { back: 'FFFFFF', text: '000000', headerText: '000000', grid: 'C0C0C0' };
const CREAM: TemplateColours = { ...PLAIN, back: 'FFFFDE', headerText: '8A3131' };
const BY_KEY: Partial<Record<number, TemplateColours>> = {
  2: CREAM,
  4: CREAM,
  5: { back: 'FFFFFF', text: '5F5E5D', headerText: 'D2F5F4', grid: 'E0E1E3' },
};

export function setTDNewTemplate(table: cJovrelTable): void {
  const { back, text, headerText, grid } = BY_KEY[table.nKeyTableTemplate] ?? PLAIN;
  const { Header, Body, Subtotal, Total } = table.Table;
  const everywhere = { FontName: 'Calibri', BackColor: back, Picture: '' };
  Object.assign(table, { bShowGrid: false, bPautado: false, bShowColorAlarm: false, ColorGrid: grid });
  const emphasis = { FontBold: true, FontItalic: false, FontUnderline: false };
  Object.assign(Header, everywhere, emphasis, { FontSize: 15, ForeColor: headerText });
  for (const format of [Body, Subtotal, Total]) Object.assign(format, everywhere, { FontSize: 12, ForeColor: text });
  for (const column of columnsById(table)) {
    Object.assign(column, { bPautado: false, bUseSubTotPColor: false, bUseTotPColor: false });
    Object.assign(column, { Colors: null, SubTotPColors: null, TotPColors: null });
  }
}
