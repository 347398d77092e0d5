/** The values of variables often come after the charts whose bands and axes they bound, or change later. */
import { page } from '../../../page';
import '../../data/stageState/charts';
import { axes } from '../definition/axes';
import { takeBoundsFromVariables } from '../definition/fontStyles';
import { cutDefinition } from '../definition/sections';
import { readBands } from './aroundPlot';

/** Brings the drawn charts that use the variable, "[goal]", up to date. */
export function updateChartsWith(variable: string): void {
  for (const chart of Object.values(page.aChartsHC)) {
    const { model, definition = '' } = chart?.spec ?? {};
    if (!chart || !model || !definition.toLowerCase().includes(variable.slice(1, -1))) continue;
    const [{ stripes, axis }] = cutDefinition(definition);
    const { objAxisY, objAxisY2 } = axes.read(axis);
    const bounds = [objAxisY, objAxisY2].flatMap(({ varMax, varMin }) => [`[${varMax}]`, `[${varMin}]`]);
    if (!`${stripes}${bounds}`.toLowerCase().includes(variable)) continue;
    model.AxisY.plotBands = readBands(stripes);
    takeBoundsFromVariables(model.AxisY, objAxisY);
    takeBoundsFromVariables(model.AxisY2, objAxisY2);
    for (const [at, { plotBands }] of [model.AxisY, model.AxisY2].entries()) chart.yAxis[at]?.update({ plotBands });
  }
}
