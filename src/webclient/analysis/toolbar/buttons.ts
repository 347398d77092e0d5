/** What each button of the toolbar does. Nearly all of it happens on the page of the analysis. */
import type { AnalysisPage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { isDisabled } from './buttonState/elements';
import { ExportToExcel, showMenuExportSendExcel } from './exportMenu';
import { NewEAS } from './newAnalysis';
import { analysisWith, frames, isReport } from './pagesAround';
import { Print } from './printing';
import { EditionMode, SaveTB } from './saveAndEditReport';

/** A press on a button. Its id says which. */
export function GoEvent(event: MouseEvent, id: string): void {
  const button = GetElementWithId(id);
  // A picture goes on receiving clicks when it is marked as disabled, so the state has to be
  // checked here. An id without an element doesn't stop the action.
  if (button && isDisabled(button)) return;
  // Looks only at the table's own entries, so an id such as "constructor" can't reach what all
  // objects inherit. An unknown id does nothing.
  if (Object.hasOwn(ACTIONS, id)) ACTIONS[id]?.(event);
}

const ACTIONS: Readonly<Record<string, (event: MouseEvent) => void>> = {
  botNewANF: NewEAS,
  botSaveANF: SaveTB,
  botPrint: Print,
  // A report is exported at once, while an analysis first offers the choice between a file and a
  // mail.
  botExcel: (event) => (isReport() ? ExportToExcel() : showMenuExportSendExcel(event)),
  botCSV: () => isReport() || ask('ExportCSV'),
  botPDF: () => ask('ExportPDF', 'html'),
  botPDFHTML: () => ask('ExportPDF', 'html'),
  botPDFImg: () => ask('ExportPDF', 'img'),
  botPPT: () => ask('ExportPPT'),
  botXML: () => ask('ExportXML'),
  botanalisiscolaborativo: () => ask('New_Collab_Ana', '4'),
  botharlune: () => ask('AddTask'),
  botAdd: (event) => ask('MenuAdd', event),
  botcelldrilldown: SetCellDD,
  botmododeedicion: EditionMode,
  botChartProp: (event) => ask('chartProperties_EASChartInc', event, '', false),
  botEASProp: (event) => ask('Properties', event),
  // The value true marks this as the person's own choice; the report's toolbar passes false when
  // it changes the tree by itself.
  botNewOpenTree: () => frames?.showTree(true),
  botShowTable: (event) => ask('ShowTableGrap', event),
  botSumRows: () => ask('setProperties', 'SumRows', ''),
  botSumCols: () => ask('EASParams', 'SumCols', ''),
  botFilter: () => ask('EASParams', 'Filter', ''),
  botChangePer: (event) => ask('ChangePeriod', event),
  botAddBackPer: () => ask('EASParams', 'AddBackPer', ''),
  botBackPer: () => ask('EASParams', 'MovePeriod', '-1'),
  botCalendar: (event) => ask('Calendar', event),
  botRange: () => ask('RangeDates'),
  botForePer: () => ask('EASParams', 'MovePeriod', '1'),
  botAddForePer: () => ask('EASParams', 'AddForePer', ''),
  botHelp: GoHelp,
  pbShowFilter: () => ask('setProperties', 'ShowFilter', ''),
  botPageIni: () => ask('EASPag', 0),
  botPageBack: () => ask('EASPag', 1),
  botPageNext: () => ask('EASPag', 2),
  botchartseries: (event) => ask('ShowChartMenuAppDashboards', event, 'series'),
  botchartaxis: (event) => ask('ShowChartMenuAppDashboards', event, 'axis'),
  botchartgrid: (event) => ask('ShowChartMenuAppDashboards', event, 'grid'),
  botclose: () => frames?.closeAppEAS(),
};

/**
 * Maps each member of the page to its own name if it is a function and to never if not, then joins
 * the names that are left. NonNullable lets optional functions count, and "& string" drops keys
 * that aren't texts. So ask accepts only names that can be called.
 */
type Operation = {
  [Name in keyof AnalysisPage]: NonNullable<AnalysisPage[Name]> extends (...values: never[]) => unknown ? Name : never;
}[keyof AnalysisPage] &
  string;

/** Calls an operation of the analysis' page, when it has it. */
function ask<Name extends Operation>(
  name: Name,
  ...values: Parameters<Extract<AnalysisPage[Name], (...values: never[]) => unknown>>
): void {
  const page = analysisWith(name);
  const operation = page?.[name] as ((...values: unknown[]) => void) | undefined;
  // Taking the function out of the page loses its this, so apply gives the page back to it.
  operation?.apply(page, values);
}

/** Whether clicks on values open their menu is a matter of the table: the server turns it over. */
export function SetCellDD(): void {
  const page = analysisWith('EASParams');
  const field = page?.document.getElementById('RealCellDD') as HTMLInputElement | null | undefined;
  // The field has to be filled before the request goes out. It gets the present state, not the
  // wanted one, as a text: 1 becomes "true", and an unset value "false".
  if (field) field.value = String(Boolean(page?.bCellDrillDown));
  ask('EASParams', 'CellDD', '');
}

export function GoHelp(event: MouseEvent): void {
  ask('HelpMenu', event);
}
