/** Properties of a table or a column that are dropped on it to be changed. */
import { page } from '../../../../page';
import '../../../common/texts/table';
import '../../../data/stageState/tables';
import { isSet } from '../../../data/stageState/tableSettings';
import { NFT_Calculated, NFT_Dimension, NFT_Indicator, NFT_Indicator_Column } from '../../../table/model/codes';
import { addCalColumn } from '../../columnDialogs/formula';
import { editInd } from '../../columnDialogs/indicator';
import { type Drop, type DropColumn, send, sourceId } from '../drop';
import { isPivotTable } from './adding';

export function changeProperty(column: DropColumn, type: number, name: string): Drop | undefined {
  const { ML } = page;
  if (name === 'ShowHeaderComms') return { title: ML[571], carryOut: () => send(name, name) };
  if (name === 'ShowFilter') {
    return isPivotTable() ? { title: ML[501], carryOut: () => send(name, name) } : { refusal: { restoresTitle: true } };
  }
  if (name === 'SubDim' && type === NFT_Dimension) {
    return { title: ML[353], carryOut: () => send(name, String(column)) };
  }
  if (name === 'editInd' && [NFT_Calculated, NFT_Indicator, NFT_Indicator_Column].includes(type)) {
    return edit(sourceId(column), type);
  }
  return undefined;
}

function edit(column: string, type: number): Drop | undefined {
  // The page of an analysis has one list, that of a dashboard the list of the table on which it was dropped.
  const record = (page.aColToEdit as Record<string, readonly unknown[] | undefined> | undefined)?.[column];
  if (!record) return undefined;
  const [key = column, ...values] = record;
  const [name = '', second = '', third = '', fourth = '', fifth = ''] = values.map(String);
  const id = key as number | string;
  return {
    title: page.ML[81],
    carryOut() {
      if (type === NFT_Calculated) addCalColumn(id, name, Number(second), third, fourth, isSet(fifth));
      else editInd(id, name, second, third, fourth, fifth);
    },
  };
}
