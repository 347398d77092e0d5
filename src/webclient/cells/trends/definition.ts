/** How small charts beside values look: nothing but the series itself. */

import { oChartGeneric } from '../../chart/definition/chartDefinition';
import { serie } from '../../chart/definition/series';
import { safeSaveGradiant } from '../../common/colours/conversions';
import type { TrendLook } from './points';

const KIND = 'lineCurve';
const COLOURS = ['#0000ff', '#006600', '#ffff00', '#ff6600', '#cc00cc', '#00ffcc'];
const THIN_LINE = '32;0;2;0;0';
const SOFT_BARS = '0/soft';

export function trendDefinition(look: TrendLook, { clientWidth, clientHeight }: Element): string {
  const kind = look.Gallery || KIND;
  const colours = coloursOf(look);
  const isPlain = !colours[0]?.includes('gradient');
  const definition = new oChartGeneric();
  const { objPos, objEffects, objColors, objAxis, objPIE, objSeries } = definition;
  Object.assign(objPos, { width: clientWidth, height: clientHeight });
  Object.assign(objEffects, { MainGallery: kind, aGallery: [kind], maximizar: '1', OnlyChart: '1', iChartG8: '3' });
  Object.assign(objColors, { aChartColors: ['-1', '-1'], aSeriesColors: colours });
  Object.assign(objAxis.objAxisY, { format_per: 'Notation', visible: '0', bMinCalc: '1' });
  objAxis.objAxisX.visible = '0';
  if (kind.includes('area') && isPlain) objPIE.style = 'gradianteTrans';
  const markers = kind.includes('bar') && isPlain ? SOFT_BARS : THIN_LINE;
  objSeries.push({ ...serie.read(undefined), showLabels: '0', markers, zIndex: 1 });
  return definition._strSave();
}

/** In the form in which definitions hold them. A text with a gradient or an "rgb(…)" is one colour, for all its commas. */
function coloursOf({ SeriesColor }: TrendLook): string[] {
  if (!SeriesColor?.length) return COLOURS;
  if (typeof SeriesColor !== 'string') return SeriesColor.map((colour) => safeSaveGradiant(colour));
  return /gradient|rgb/.test(SeriesColor) ? [safeSaveGradiant(SeriesColor)] : SeriesColor.split(',');
}
