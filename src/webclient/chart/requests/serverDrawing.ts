/** In the designer a chart may be drawn by the server. Its answer is a picture with the definition that it belongs to. */
import { page } from '../../../page';
import { drawing } from '../../../surroundings/drawing/drawing';
import { markPainted } from '../../common/components/componentMarks';
import { GetElementWithId } from '../../common/elements';
import { logCaught, logFailure } from '../../common/log';
import { inertElements } from '../../common/looks/withoutScripts';
import { hasDesignerScripts } from '../../common/pageKind';
import { requestCallback } from '../../common/requests/callbackRequests';
import '../../common/menus/settings';
import '../../common/pageContext';
import type { cJovrelTable } from '../../table/model/table';
import type { ChartPacket } from '../data/packet';
import '../model/drawingState';
import { type DrawingRequest, isTablesOwn } from './drawingRequest';
import { offerWizard, set_ToolbarButton } from './wizard';

declare module '../../../page' {
  interface PageState {
    /** The table whose chart the server is drawing. */
    oJovrelTableTemp?: cJovrelTable | null;
  }
}

const CALLBACK = 'setChartJS';

export function isForServer({ options }: DrawingRequest): boolean {
  return hasDesignerScripts() && Boolean(options.bChartDirector);
}

export async function drawOnServer(elementId: string, packet: ChartPacket, request: DrawingRequest): Promise<void> {
  page.bWaitAjax = true;
  page.oJovrelTableTemp = request.table;
  const address = `${page.jsDir}easchart.inc.php`;
  const reply = await requestCallback(address, CALLBACK, fieldsFor(elementId, packet, request)).catch((error) =>
    logCaught('CONNECTION ERROR:', error),
  );
  takeReply(reply, elementId, request.table);
  markPainted(elementId);
}

/** For pages that ask the server themselves: shows its picture of the chart that was asked for last. */
export function setChartJS(reply: unknown): void {
  takeReply(reply, page.currentTD_ID ?? '', page.oJovrelTableTemp ?? undefined);
}

function takeReply(reply: unknown, elementId: string, table: cJovrelTable | undefined): void {
  page.bWaitAjax = false;
  page.oJovrelTableTemp = null;
  try {
    const { js } = Object(reply) as { js?: unknown };
    if (typeof js === 'string') placeReply(js, elementId, table);
  } catch (error) {
    logFailure(CALLBACK, error);
  }
}

/** For the same pages: nothing runs that the markup of a chart brings along. */
export function exec_body_scripts(element: Element | null | undefined): void {
  for (const script of element?.querySelectorAll('script') ?? []) script.remove();
}

/** The designer's value tells the server where it finds what it needs. */
function fieldsFor(elementId: string, packet: ChartPacket, request: DrawingRequest) {
  const { word, value, table } = request;
  const { phpDirLoc = '', repository = '', bIndRows = '' } = Object(value) as Record<string, unknown>;
  const ChartIndex = isTablesOwn(request) ? elementId.replace('_CHART', '') : 0;
  const command = { ChartIndex, phpDirLoc, repository, bIndRows };
  const entries = Object.entries(command).map((entry) => entry.join('|@|'));
  return {
    srcEASOption: word.slice('CHART'.length),
    srcEASNewValue: typeof value === 'string' ? withoutDegrees(value) : '',
    srcChartGUI: packet.srcChartGUI,
    srcChartData: String(packet.srcChartData),
    srcPoints: packet.srcPoints ?? '',
    srcPointsID: packet.srcPointsID ?? '',
    srcTooltipFmtAll: packet.srcTooltipFmtAll ?? '',
    srcbEAS: table?.bEAS ? '1' : '0',
    srcCommand: withoutDegrees(entries.join('|°|')),
  };
}

/** Commands to a chart are parted by that sign, which the server wants written otherwise. */
function withoutDegrees(text: string): string {
  return text.replaceAll('°', '_*_');
}

function placeReply(markup: string, elementId: string, table: cJovrelTable | undefined): void {
  const element = GetElementWithId(elementId) ?? GetElementWithId(`CHART${elementId.replace('_CHART', '')}`);
  if (!element) return;
  drawing.chartIn(element.id)?.destroy();
  element.replaceChildren(inertElements(markup.replace('_AEChart_', 'Æ')));
  set_ToolbarButton(element.id);
  if (!table) return;
  const tableId = table.bEAS ? 'TD1' : elementId.replace('_CHART', '').replace(/DTDN?/, 'TD');
  const holder = GetElementWithId(`CHART_${tableId}_MAP_MD`);
  if (holder) {
    table.GraphMD = holder.textContent;
    offerWizard(table.GraphMD);
  }
  if (table.bEAS) table._showTable(false);
  table._showChart(true);
}
