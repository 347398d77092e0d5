/** What the values of a column are seen as, in itself or in a copy, and which rows show by them. */
import { page } from '../../../../page';
import { isAnalysis } from '../../../common/pageKind';
import { isSet } from '../../../data/stageState/tableSettings';
import * as codes from '../../../table/model/codes';
import { analysisTable } from '../../../table/model/tablesOfPage';
import '../../menuTarget';
import { type Drop, type DropColumn, refused, send } from '../drop';
import { CHRONOLOGICAL_COLUMN, CHRONOLOGICAL_ROW } from '../targets';

const { NFT_Calculated, NFT_Indicator, NFT_Indicator_Column } = codes;

/** Without their number of periods, these have nothing to be worked out from. */
const MOVING = [codes.NFM_Mobile_Minimum, codes.NFM_Mobile_Maximum, codes.NFM_Previous_Periods].map(String);
const NOT_CALCULATED = [
  ...MOVING,
  ...[codes.NFM_Target, codes.NFM_Start, codes.NFM_Mobile_Average, codes.NFM_Linear_Regresion].map(String),
];
const OF_CHRONOLOGICAL = [codes.NFM_None, codes.NFM_Porcentage, codes.NFM_PorcentageSup].map(String);
const VARIATION = `${codes.NFM_Comparative},`;
const ALARM = `${codes.NFM_Alarm},`;
const ROWS_IN_ALARM = `${codes.NFV_Alarm},`;

/** The word is `SeeAs`, `DuplicateAs`, `Visibility` or, for columns of chronological tables, `Properties`. */
export function see(data: string, column: DropColumn, type: number, word: string, title?: string): Drop {
  const isFunction = word === 'SeeAs' || word === 'DuplicateAs';
  if (!takes(type, word) || (isFunction ? !hasFunction(data, type) : !hasRule(data, type, word))) return refused;
  return {
    title,
    carryOut() {
      const value = `${column},${data}`;
      const table = isAnalysis() ? analysisTable() : undefined;
      if (table && (isFunction ? isDoneByTable(data) : word === 'Visibility')) table._easdrop(word, value);
      else send(word, value);
    },
  };
}

function takes(type: number, word: string): boolean {
  if (type === CHRONOLOGICAL_ROW) return word === 'Visibility';
  return [NFT_Calculated, NFT_Indicator, NFT_Indicator_Column, CHRONOLOGICAL_COLUMN].includes(type);
}

function hasFunction(data: string, type: number): boolean {
  const isVariation = data.startsWith(VARIATION);
  if (type === CHRONOLOGICAL_COLUMN) return isVariation || OF_CHRONOLOGICAL.includes(data);
  if (isSet(page.bNFTPeriod) && (isVariation || MOVING.includes(data))) return false;
  if (type !== NFT_Indicator && data === String(codes.NFM_Ulvren_Comms)) return false;
  return type !== NFT_Calculated || !(isVariation || NOT_CALCULATED.includes(data));
}

function hasRule(data: string, type: number, word: string): boolean {
  const isOfAlarm = data.startsWith(ROWS_IN_ALARM);
  if (type === CHRONOLOGICAL_ROW || (type === CHRONOLOGICAL_COLUMN && word === 'Properties')) {
    return isOfAlarm || data === String(codes.NFV_All);
  }
  return type !== NFT_Indicator_Column || !isOfAlarm;
}

function isDoneByTable(data: string): boolean {
  return data.startsWith(ALARM) || codes.OWN_DATA_MASKS.map(String).includes(data);
}
