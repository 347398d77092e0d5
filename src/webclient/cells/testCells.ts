/** Declares cells for tests, as the server's page does. */
import { page } from '../../page';
import '../data/catalogue/cubes';
import type { cCellFill } from './declaration/cell';
import { AddCelltoFill } from './declaration/declaring';
import type { FillInfo } from './declaration/settings';

const PLAIN = {
  nCube: 3,
  nIndicator: 11,
  InitialDate: '2024-03-01',
  FinalDate: '2024-03-01',
  PeriodKey: 4,
  Operand: -1,
  Divisor: 1,
  sFilter: '',
  Levels: '',
  bAlarms: true,
  sStyle: '',
  sVarName: '',
  sFormula: '',
  sFormat: '#,##0',
  sSyncComps: '',
  aVDims: '',
  sDims: '',
  sAttributes: '',
  bMustCalcSubs: false,
  bLastPeriod: false,
  bAdvanced: false,
  AllPeriods: '',
  bMustFillAlone: false,
  oFillInfo: null as FillInfo | null,
  nAttDate: -1,
  is_divisor: false,
  bEventSet: false,
  sTitleStyle: '',
  sCPMd: '',
};

/** What isn't given is that of a plain value of one month. */
export function declareCell(sId: string, settings: Partial<typeof PLAIN> = {}): cCellFill {
  const values = Object.values({ ...PLAIN, ...settings }) as never[];
  AddCelltoFill(...([sId, ...values] as unknown as Parameters<typeof AddCelltoFill>));
  const cell = page.aCells[page.aCellsIdsIndex[sId] ?? -1] ?? page.aCalcCells.at(-1);
  if (!cell) throw new Error(`${sId} was not declared`);
  return cell;
}

export function forgetCells(): void {
  page.aCells.length = 0;
  page.aCalcCells.length = 0;
  Object.assign(page, { aCellsIdsIndex: {}, aCalcCellsIdsIndex: {}, aCellCol: {}, aMultiFilter: {}, aHtml: {} });
  Object.assign(page, { aVariables: {}, aVariablesFilled: {}, aVariablesSync: {} });
  page.aDimKeys[3] = [1, 2, 3];
  page.aDimFNames[3] = ['[Region].[Key]', '[Product].[Key]', '[Group].[Key]'];
}
