/** What the drawing of a chart has settled goes into its definition, so that it is saved as the person saw it. */
import { page } from '../../../page';
import type { ChartSpec } from '../../../surroundings/drawing/surface';
import { hasDesignerScripts, isFromWebDesigner } from '../../common/pageKind';
import '../../data/stageState/charts';
import '../../data/stageState/components';
import type { cJovrelTable } from '../../table/model/table';
import { oChartGeneric } from '../definition/chartDefinition';
import { savedVersion } from '../definition/effects';
import { cutDefinition } from '../definition/sections';
import type { oChart } from '../model/chart';
import '../model/drawingState';
import type { DrawingRequest } from './drawingRequest';

/** With the colours that the series got, and the room around a plot that takes as much as it can. */
export function settledDefinition(definition: string, model: oChart): string {
  const saved = new oChartGeneric(definition);
  const { objColors, objEffects } = saved;
  const colours = model.aSerColor.map(String);
  const isRecoloured = model.bColorsUpdated === 1;
  const hasOthers = isRecoloured || colours[0] !== objColors.aSeriesColors[0];
  if (!hasOthers && !model.maximizar) return definition;

  if (hasOthers) {
    const unused = isRecoloured ? [] : objColors.aSeriesColors.slice(colours.length);
    objColors.aSeriesColors = [...colours, ...unused];
  }
  if (isRecoloured) {
    objColors.aLinkedColors = Object.fromEntries(
      Object.entries(model.aLinkedColors).map(([key, colour]) => [key, String(colour)]),
    );
    const isPlain = objColors.aChartColors.join() === '-1,0|-1';
    if (isPlain && page.bHC_Edited_From_Old_Wizard) objColors.aChartColors = ['16777215', '100|16777215'];
  }
  // Saving must not make up a version: the chart would look different when it is drawn again.
  objEffects.objPyramid.chartUpdateCtrl = savedVersion(cutDefinition(definition)[0].effects);
  if (model.maximizar) {
    const { marginTop: sup, marginRight: der, marginBottom: inf, marginLeft: izq } = model;
    objEffects.objMargenes = { sup, der, inf, izq };
  }
  return saved._strSave();
}

/** The table is saved with it from now on. A Pareto chart, which is drawn as bars with a line, stays one. */
export function keepDefinition(table: cJovrelTable, { definition, model }: ChartSpec, request: DrawingRequest): void {
  if (!definition || !model || !isKept(model, request)) return;
  table.GraphMD = model.bIWasParetto
    ? definition.replace('|POS|barSide#barSide@line,', '|POS|pareto#pareto,')
    : definition;
}

/** In the designer only some drawings change the dashboard. */
function isKept({ bColorsUpdated, maximizar }: oChart, { word }: DrawingRequest): boolean {
  if (!hasDesignerScripts() || page.bAddNewChartComp) return true;
  const isDrawnTheOldWay = (!page.bChartG8 || page.bOffline) && !isFromWebDesigner();
  return isDrawnTheOldWay || (word === 'CHARTGallery' && (bColorsUpdated === 1 || maximizar));
}
