import type { StagePage } from '../../../page';
import { analysisData } from '../../data/dataPage/dataFrame';
import { changeDivisor } from '../calculation/typedNumbers';
import { NFT_Indicator, NFT_Indicator_Column } from '../model/codes';
import { columnsOf } from '../model/table/columns';
import { newColumn, setColumns } from '../model/table/newColumn';
import { columnWithData, feedLike, originalLook } from './columnData';
import { type Command, change, isOn, namedColumn, readName } from './commandParts';

export const indicators = {
  /** "11_XW_12": the keys. */
  AddInd(table, value) {
    const data = analysisData();
    for (const key of value.split('_XW_')) {
      const added = newColumn(table, {
        nType: NFT_Indicator,
        nKey: Number(key),
        ...originalLook(key, data),
      });
      const neighbour = columnWithData(table, key);
      if (neighbour) feedLike(table, neighbour, added);
      setColumns(table, [...columnsOf(table), added]);
    }
    return 'refill';
  },

  /** Column, name, format, whether the period stands in the header, whether name and format are the indicator's, group. */
  editInd(table, value) {
    const [id, name, format = '', showsPeriod, isOriginal, group] = value.split('_XWSep_');
    const { column } = namedColumn(table, id);
    if (!column || (column.nType !== NFT_Indicator && column.nType !== NFT_Indicator_Column)) return 'done';
    const bUseOriginalFormat = isOn(isOriginal);
    const sGroup = readName(group);
    if (sGroup && !column.sGroup) table.bShowIndGroups = true;
    change(table, column, {
      bUseOriginalFormat,
      bShowPeriodTitle: isOn(showsPeriod),
      sName: bUseOriginalFormat ? column.indicatorName : readName(name),
      sFormat: bUseOriginalFormat ? column.indicatorFormat : format,
      sGroup,
    });
    return 'refill';
  },

  /** "5,2": how the column's totals are made. */
  ColTotal(table, value) {
    const [id, type] = value.split(',');
    const { column } = namedColumn(table, id);
    if (!column) return 'done';
    change(table, column, { nTotalType: Number(type) });
    return 'refill';
  },

  /** Shows values in thousands, millions … */
  OPD(table, value) {
    changeDivisor(table, Number(value));
    Object.assign(window, { aOpsDKeysMenu: null, aOpsDDescsMenu: null } satisfies Partial<StagePage>);
    return 'refill';
  },
} satisfies Record<string, Command>;
