/** What people build of an analysis, and not how they look at it. */
import { PutHtmlNonChar } from '../../common/requests/escapeCodes';
import { columnFields } from '../../table/definition/columnFields';
import { columnJoint, readFields, tableJoint } from '../../table/definition/fields';
import { rowFields } from '../../table/definition/rowFields';
import { tableFields } from '../../table/definition/tableFields';
import { NFT_Dimension } from '../../table/model/codes';
import { closedBy, sectionsBefore } from '../../table/persistence/sections';

/** With these the server builds. What the page has built itself shows in the definition. */
export const BUILDING_WORDS: readonly FormDataEntryValue[] = [
  'AddDim',
  'AddInd',
  'AddPiv',
  'CompPeriods',
  'DPColPer',
  'DuplicateAs',
  'DelCol',
  'DelRow',
  'CalcCol',
  'CalcRow',
  'editInd',
  'Ranges',
  'UpdDynProp',
  'addVisibility',
];

/**
 * The columns of values, the rows, their formulas and the ranges. Dimensions also change with each drill, and everything
 * else with a look at other periods, members or orders.
 */
export function builtParts(definition: string): string {
  const [settings = '', columns = '', rows = ''] = sectionsBefore(PutHtmlNonChar(definition), [
    '#TabMD#',
    '#ColsMD#',
    '#RowsMD#',
  ]);
  const { sRanges, sCutRanges } = readFields(tableFields, tableJoint, settings);
  const values = closedBy('#ColMD#', columns)
    .map((column) => readFields(columnFields, columnJoint, column))
    .filter(({ nType }) => nType !== NFT_Dimension)
    .sort((one, other) => Number.parseInt(String(one.nId), 10) - Number.parseInt(String(other.nId), 10));
  const defined = closedBy('#RowMD#', rows).map((row) => readFields(rowFields, columnJoint, row));
  const parts = [...values, ...defined].map(({ nType, nKey, sFormula }) => [nType, nKey, sFormula]);
  return JSON.stringify([parts, sRanges, sCutRanges]);
}
