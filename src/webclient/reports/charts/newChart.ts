/** A new chart of a report has series, but no looks yet: it gets those of a new chart elsewhere. */
import { oChartGeneric } from '../../chart/definition/chartDefinition';
import { getChartDefault } from '../../chart/definition/defaults';
import { wizardSections } from '../../chart/definition/wizard/settingsOrder';
import { getChart_MetaDesignerToWizard } from '../../chart/definition/wizard/writing';
import { oChart } from '../../chart/model/chart';

export function withLooks(settings: string): string {
  const { series, ...looks } = wizardSections.read(settings);
  if (looks.general !== '') return settings;
  const definition = new oChartGeneric(getChartDefault());
  definition.objEffects.objSeriesBox.pos = 'bottom'; // on paper, no tooltip names the series
  const usual = wizardSections.read(getChart_MetaDesignerToWizard(definition._strSave(), new oChart()) ?? '');
  return wizardSections.write({ ...usual, series });
}
