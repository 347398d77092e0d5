import { PutHtmlNonChar } from '../../common/requests/escapeCodes';
import { NFT_Calculated } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { isIndicator } from './valuedColumns';

type ColumnFormats = [column: ColumnId, name: string, unused: string, formats: string, defaultImage: string];

/** In a format joined by "|": bold, underlined and italic. */
const FLAGS: readonly number[] = [5, 6, 7];
const FLAG_TEXTS: Partial<Record<string, string>> = { 1: 'true', verdadero: 'true', 0: 'false', falso: 'false' };

export const conditionalFormats = {
  /** For each column that may have conditional formats, those that it has. */
  dynprop(table: cJovrelTable): ColumnFormats[] {
    return columnsOf(table)
      .filter((column) => column.nOriginalId === -1 && (column.nType === NFT_Calculated || isIndicator(column)))
      .map((column) => [column.nId, column._getName(false), '', formatsOf(column), column.sPathImgDPDef]);
  },
};

function formatsOf(column: cJovrelTableColumn): string {
  const formats = column.sDynProp.split('_XWSep_').filter(Boolean).map(withPlainFlags).join('_XWSep_');
  return PutHtmlNonChar(formats.includes('Æ') ? withNewReferences(formats, column) : formats);
}

function withPlainFlags(format: string): string {
  const fields = format.split('|').map((field, at) => {
    if (!FLAGS.includes(at)) return field;
    const flag = field.toLowerCase();
    return FLAG_TEXTS[flag] ?? flag;
  });
  return fields.join('|');
}

/** Old formats refer to their own column between "Æ" signs. */
function withNewReferences(formats: string, column: cJovrelTableColumn): string {
  const reference = `{(${column.nId}) ${column._getName(false)}}`;
  return formats.replace(/2Æ Indicador 1Æ/gi, () => reference).replaceAll('Æ', '');
}
