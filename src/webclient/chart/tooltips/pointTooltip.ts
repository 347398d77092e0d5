/** What a chart says of the point that somebody looks at. */
import type { DrawnPoint, TooltipSpec } from '../../../surroundings/drawing/surface';
import { fingerScale } from '../../common/device/fingerSize';
import type { oChart } from '../model/chart';
import { isInTableRow, tableOfChart } from '../requests/elementIds';
import { columnTexts } from './columnTexts';
import { allSeriesTexts, valueTexts } from './pointTexts';
import { setAdvTextDataForChartTooltip } from './richText';
import { partTexts } from './wholesAndParts';

export function getTooltip(model: oChart): TooltipSpec | undefined {
  if (isInTableRow(model.renderTo)) return undefined; // the row has a tooltip itself
  return {
    scale: fingerScale,
    text(point) {
      const content = contentFor(point, model);
      return content && `<div id="chartTooltipBox" class="MyChartTooltip">${content}</div>`;
    },
  };
}

/** Where a chart has a text of its own, that counts. */
function contentFor(point: DrawnPoint, model: oChart): string {
  const { tooltip, tooltip_RTF: template = '' } = model.oPyramid ?? {};
  const isRich = tooltip === 'rtf';
  const table = isRich && template ? tableOfChart(model.renderTo) : undefined;
  const own = setAdvTextDataForChartTooltip(template, table, point);
  const ofPart = partTexts(point, model);
  if (ofPart !== undefined || isRich) return own || (ofPart ?? '');
  return tooltip === 'multiple' ? allSeriesTexts(point, model) : columnTexts(point, model) || valueTexts(point, model);
}
