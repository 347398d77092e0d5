/** Writes the text in which the server keeps how a table's chart looks. */
import { oChartGeneric } from '../../src/webclient/chart/definition/chartDefinition';
import { getChartDefault } from '../../src/webclient/chart/definition/defaults';
import { escapeMarkup } from '../../src/webclient/common/markup';
import type { Box } from './dashboard';
import { stored } from './storedColour';

export interface ChartDescription extends Box {
  /** The words for the chart's kind and for that of each series, such as "barSide". */
  kind: string;
  series: readonly SeriesDescription[];
  title?: string;
  legend?: Side;
  /** Where a list says which category has which number, or which slice. */
  numbers?: Side;
  /** Of the categories, and of the values on the left. */
  hiddenAxes?: readonly ('X' | 'Y')[];
  /** A small chart below chooses the categories that are shown. */
  hasOverview?: boolean;
  /** Its series are the rows of the table, not the columns. */
  showsRows?: boolean;
  /** Bars of whole groups would dwarf those of their members. */
  hidesSubtotals?: boolean;
  /** The names below it stand at an angle, as not all of them would fit side by side. */
  turnsNames?: boolean;
  /** Dragging over the chart selects rows of its table. */
  selectsRows?: boolean;
  /** The tooltip of a point names the values of all series there. */
  comparesSeries?: boolean;
}

export type Side = 'top' | 'bottom' | 'left' | 'right';

interface SeriesDescription {
  colour: string;
  kind?: string;
  /** Shows its values, and belongs to the second axis. */
  hasLabels?: boolean;
  isOnSecondAxis?: boolean;
}

export const blue = '2563EB';
export const teal = '0D9488';
export const amber = 'F59E0B';
/** A chart without its table. */
export const alone = { isHidden: true, left: 0, top: 0, width: 0, height: 0 };

const TEXT = stored('344054');
const LINES = stored('E4E7EC');

export function chartDefinition(description: ChartDescription): string {
  const { kind, series, title = '', legend = 'none', numbers = 'none', hiddenAxes = [] } = description;
  const { hasOverview = false, selectsRows = false, comparesSeries = false } = description;
  const look = new oChartGeneric(getChartDefault());
  Object.assign(look.objPos, { left: 0, top: 0, width: 0, height: 0 }); // it fills the place that the page gives it
  look.objEffects.MainGallery = kind;
  if (kind === 'gantt') look.objEffects.InvertGantt = '1'; // its bars stand in the order of their table
  if (description.showsRows) look.objEffects.InvertAxis = '1';
  if (description.hidesSubtotals) look.objEffects.ChartSubtotal = '0';
  look.objEffects.aGallery = series.map((one) => one.kind ?? kind);
  Object.assign(look.objEffects.objSeriesBox, { pos: legend, centrarEtiq: '1' });
  look.objEffects.objLegendBox.pos = numbers;
  look.objEffects.Zoom = selectsRows ? '102' : '100';
  Object.assign(look.objEffects.objPyramid, {
    chartUpdateCtrl: 'auto',
    roundedBorders: 1,
    minOnTop: Number(kind === 'ganttDepth'),
    masterDetail: Number(hasOverview),
    tooltip: comparesSeries ? 'multiple' : 'none',
  });
  look.objTitles.objTSup.Titulo = escapeMarkup(title);
  Object.assign(look.objTitles.objTSup.objFont, { size: '13', fc: TEXT });
  look.objColors.aSeriesColors = series.map(({ colour }) => stored(colour));
  for (const axis of Object.values(look.objAxis)) {
    axis.axisColor = LINES;
    axis.objFont.fc = TEXT;
  }
  if (description.turnsNames) look.objAxis.objAxisX.objFont.rot = '45';
  for (const name of hiddenAxes) look.objAxis[`objAxis${name}`].visible = '0';
  look.objAxis.objAxisY2.visible = series.some(({ isOnSecondAxis }) => isOnSecondAxis) ? '1' : '0';
  Object.assign(look.objGrid, { colorH: LINES, widthV: '0' });
  const [first] = look.objSeries.splice(0);
  if (!first) throw new Error('The default chart has no series.');
  for (const { hasLabels, isOnSecondAxis } of series)
    look.objSeries.push({ ...first, showLabels: hasLabels ? '1' : '0', axis: isOnSecondAxis ? '1' : '0' });
  return look._strSave();
}
