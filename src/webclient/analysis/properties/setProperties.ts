/**
 * Carries out what is chosen for the analysis as a whole: in its menus of properties and of its chart, and with some
 * buttons of the toolbar. The key of a choice says what; most of them the server carries out.
 */

import { page } from '../../../page';
import { call } from '../../common/attempt';
import { isSet } from '../../common/values/flags';
import { readablePage } from '../../common/windows/otherPages';
import { AdvOrder, ColsOrder } from '../../menus/columnDialogs/order';
import { OrdColDPiv, OrdColPiv } from '../../menus/columnDialogs/pivotOrder';
import { Ranges } from '../../menus/columnDialogs/ranges';
import { FIRST_LANGUAGE } from '../../menus/mainMenu/languageMenu';
import { analysisTable } from '../../table/model/tablesOfPage';
import { changeAnalysis } from '../menus/changeAnalysis';
import { frameSet } from '../page/frameSet';
import { editInPanel } from '../page/singlePageLayout';
import '../page/sharedValues';
import { ColorsCol } from '../menus/coloursDialog';
import { setPivSep } from '../reports/layout/gaps';
import { askForPageSize } from '../reports/layout/pageSize';
import { showOrderSections } from '../reports/layout/sectionOrder';
import { EASParams, takeReportDefinition } from '../requests/sameWindow';
import { setARSEspExpXLS } from '../workspace/commands/spreadsheetGap';
import { updatePropValues } from '../workspace/propertiesPanel/mirroring';
import { setDivisor } from './divisor';
import { duplicateAnalysis, GetCompURL } from './ownWindows';
import { linkReportToIndicators } from './reportLinks';

declare module '../../../page' {
  interface PageState {
    /** The server's page brings it where initiatives and tasks can be added on another site. */
    ADDBEXLOR?(what: 'BEXLORI' | 'BEXLORT'): void;
  }
}

const WHOLE_TABLE = -1;

const choices: Readonly<Record<string, (value: string) => void>> = {
  AdvOrder: () => editInPanel(9, () => AdvOrder()),
  BEXLORI: () => page.ADDBEXLOR?.('BEXLORI'),
  BEXLORT: () => page.ADDBEXLOR?.('BEXLORT'),
  Colors: () => ColorsCol(WHOLE_TABLE),
  ColsOrder: () => editInPanel(8, () => ColsOrder()),
  Duplicate: duplicateAnalysis,
  GetRepURL: () => page.IsReport && GetCompURL(),
  LinkToInds: linkReportToIndicators,
  OrdColDPiv: () => editInPanel(10, () => OrdColDPiv()),
  OrdColPiv,
  Ranges,
  ShowDetail: (value) => changeAnalysis('ShowDetail', value),
  ShowFilter: (value) => analysisTable()?._easdrop('ShowFilter', value),
  ShowHiddenCols: (value) => changeAnalysis('ShowHiddenCols', value),
  SumRows: (value) => changeAnalysis('SumRows', value),
  PageSize0: askForPageSize,
  setARSEspExpXLS,
  setOrderSections: showOrderSections,
  setPivSep: () => setPivSep(),
};

/** Choices that go on with a key or a number. */
const detailedChoices: Readonly<Record<string, (detail: string) => void>> = {
  'OPE,': (operand) => EASParams('OPE', operand),
  'OPD,': setDivisor,
  'TEM,': (template) => EASParams('Template', template),
  'LAN,': showInLanguage,
  SrtS: (order) => EASParams('SrtS', order),
  GrpR: (grouping) => EASParams('GrpR', grouping),
  Page: setPageFormat,
};
const BEGINNING_LENGTH = 4;

export function setProperties(choice: string, value = ''): void {
  const beginning = choice.slice(0, BEGINNING_LENGTH);
  if (Object.hasOwn(choices, choice)) choices[choice]?.(value);
  else if (Object.hasOwn(detailedChoices, beginning)) detailedChoices[beginning]?.(choice.slice(BEGINNING_LENGTH));
  else EASParams(choice, value);
  updatePropValues(choice); // the panel beside the table follows
}

/** One of the usual formats, by its number: "Size3". */
function setPageFormat(detail: string): void {
  if (detail.startsWith('Size')) EASParams('PageSize', detail.slice('Size'.length));
}

/** The page that the analysis was opened from follows, unless this is a report, which has languages of its own. */
function showInLanguage(language: string): void {
  const around = frameSet();
  if (isSet(around?.bAsReport)) takeReportDefinition();
  else call(readablePage(around?.opener), { MainMenu: [FIRST_LANGUAGE + Number(language)] });
  EASParams('LAN', language);
}
