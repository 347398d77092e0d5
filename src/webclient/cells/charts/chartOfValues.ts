/** Charts that the page makes of single values. */
import { page } from '../../../page';
import type { ChartPacket } from '../../chart/data/packet';
import { addBlock } from '../../chart/requests/placing';
import { EASParamsJS } from '../../chart/requests/requests';
import { attempt } from '../../common/attempt';
import { checkRGB } from '../../common/colours/shownColours';
import { GetElementWithId } from '../../common/elements';
import type { cCellCol } from '../declaration/elementOptions';
import { MakeCellGauge } from '../gauges/waitingGauges';
import { getIndexCellByID } from '../lookups';

/** Draws the charts of values, and the gauges that waited for the last ones. */
export function MakeCellCharts(): void {
  for (const [id, options] of Object.entries(page.aCellCol)) {
    if (options?.bGraph && /^(?:CELL|115_)/.test(id)) attempt({ MakeCellCharts: () => drawCellChart(id, options) });
  }
  MakeCellGauge();
}

function drawCellChart(elementId: string, { sGraphMD, sGraphCells }: cCellCol): void {
  const shown = sGraphCells
    .split(';')
    .filter(Boolean)
    .map((entry) => entry.split('-', 1).join().replace(/Y2$/, ''));
  const packet: ChartPacket & { id: string } = {
    srcChartGUI: sGraphMD,
    srcPoints: ' ',
    srcPointsID: '',
    srcCrono: false,
    srcTooltipFmtAll: page.aCellCol[shown.at(-1) ?? '']?.sFormato ?? '',
    srcChartData: shown.flatMap(serieOf).join('&XWSSep&'),
    id: `divChart${elementId}`,
  };
  if (!GetElementWithId(packet.id)) addBlock(packet.id);
  EASParamsJS('CHART_CELL', JSON.stringify(packet));
}

/** One value is a series with one point. It stands in no table, so it lacks what the series of tables say of rows. */
function serieOf(elementId: string): string | [] {
  const options = page.aCellCol[elementId];
  if (!options) return [];
  const { sIndicatorName, sDataDesc, sFormato, nValue } = options;
  const element = GetElementWithId(elementId);
  const period = sDataDesc && `(${sDataDesc}) ${sDataDesc.trim() && '\n'}`;
  const shown = period + (element?.textContent.trim() ?? '');
  const fields = [
    sIndicatorName,
    [sFormato, shown, sFormato, sFormato].join('_XWS_'),
    `clickCellFill(event, ${getIndexCellByID(elementId)}, 0)`,
    nValue,
    element ? coloursOf(element) : '',
    '', // no picture
  ];
  return fields.map((field) => `${field}_XWSSep_`).join('');
}

/** Behind the text, and that of the text. */
function coloursOf(element: HTMLElement): string {
  const { backgroundColor, color } = getComputedStyle(element);
  const isClear = backgroundColor === 'rgba(0, 0, 0, 0)';
  return [isClear ? 'transparent' : backgroundColor, color].map(checkRGB).join('X');
}
