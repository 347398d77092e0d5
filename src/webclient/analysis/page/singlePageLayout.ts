/** What the page does in its single-page layout, where table, chart and properties stand side by side. */
import { page } from '../../../page';
import { progressBar } from '../../../surroundings/ui/progressBar';
import { addActions } from '../../common/actions/allowedCalls';
import { attempt } from '../../common/attempt';
import { increase_brightness } from '../../common/colours/mixing';
import { GetElementWithId } from '../../common/elements';
import { analysisTable } from '../../table/model/tablesOfPage';
import { showOnlyGraph, showOnlyTable, showTableGraph } from '../workspace/layout/viewModes';
import { expandPropsLayout } from '../workspace/propertiesPanel/sections';
import { showEasPropsLayout } from '../workspace/propertiesPanel/showing';
import './singlePageValues';
import './sharedValues';

/** The windows for properties, and whose they show. */
const TABLE = { window: '155', from: -1 };
const CHART = { window: '170', from: -2 };

/** On the control of the period: a colour without its "#". */
export const PERIOD_COLOUR = 'btf';

addActions({ EASShowPropLay });

/** As the analysis was left: the table alone, the chart alone, or both. */
export function setEASView(): void {
  const view = analysisTable()?.nEASView;
  attempt(view === 1 ? { showOnlyGraph } : view === 2 ? { showTableGraph } : { showOnlyTable });
}

/** The bar of the period has the colour that its control was given, and the path's a lighter one. */
export function setBackColorDivsNewEAS(): void {
  const colour = GetElementWithId('paramDate_1')?.getAttribute(PERIOD_COLOUR);
  if (!colour) return;
  const bars = { DivPeriodo: `#${colour}`, DivNavEAS: increase_brightness(`#${colour}`, 70) };
  for (const [id, background] of Object.entries(bars)) {
    const bar = GetElementWithId(id);
    if (bar) bar.style.backgroundColor = background;
  }
}

/** Opens a section of the panel for properties; without a number, the panel as it is. The classic page has dialogs. */
export function editInPanel(section: number | undefined, openDialog: () => void): void {
  if (!page.bNewEas) openDialog();
  else expandPropsLayout(section);
}

export function chart_click(): void {
  showProperties(CHART);
}

/** A click on the table, beside its values. */
export function EASShowPropLay(): void {
  showProperties(TABLE);
}

function showProperties({ window: id, from }: typeof TABLE): void {
  if (!page.bNewEas || (page.isPropsOpened && page.nFromOpened === from)) return;
  showEasPropsLayout(id, '', '');
}

/** The properties of the table list its columns. */
export function onDuplicatedColumn(): void {
  if (page.isPropsOpened && page.nFromOpened === TABLE.from) showEasPropsLayout('', '', '', true);
  else if (page.aWinsIdLoaded[TABLE.window]) page.aWinsIdLoaded[TABLE.window] = false;
}

export function closeWDDialog(): void {
  page.objEASDialog?.close?.();
}

export function activateEASProgress(): void {
  if (page.bNewEas) progressBar.start();
}

export function endEASProgress(): void {
  progressBar.done();
}
