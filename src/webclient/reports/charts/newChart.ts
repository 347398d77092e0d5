/** A new chart of a report has series, but no looks yet: it gets those of a new chart elsewhere. */
import { getChartDefault } from '../../chart/definition/defaults';
import { wizardSections } from '../../chart/definition/wizard/order';
import { getChart_MetaDesignerToWizard } from '../../chart/definition/wizard/writing';
import { oChart } from '../../chart/model/chart';

export function withLooks(settings: string): string {
  const { series, ...looks } = wizardSections.read(settings);
  if (looks.general !== '') return settings;
  const usual = wizardSections.read(getChart_MetaDesignerToWizard(getChartDefault(), new oChart()));
  return wizardSections.write({ ...usual, series });
}
