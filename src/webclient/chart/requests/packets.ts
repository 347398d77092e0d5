/** The data that a chart is drawn from. */
import { page } from '../../../page';
import { tableWithId } from '../../table/model/tablesOfPage';
import { type ChartPacket, readPacket } from '../data/packet';
import { applyCommands } from '../definition/commands';
import { getChartDefault } from '../definition/defaults';
import { cutDefinition } from '../definition/sections';
import { read_MetaDataWizard } from '../definition/wizard/reading';
import '../model/drawingState';
import { changeIn, type DrawingRequest, EXCHANGE, isTablesOwn, ONE_ROW } from './drawingRequest';
import { tableIdIn } from './elementIds';

/** None when there is nothing to draw. */
export function packetFor(request: DrawingRequest): ChartPacket | undefined {
  const packet = isTablesOwn(request) ? ownPacket(request) : broughtPacket(request);
  if (packet?.srcChartGUI === undefined) return undefined;
  if (request.definition) packet.srcChartGUI = request.definition;
  packet.srcPoints = packet.srcPoints?.replaceAll('_DSep_', ' - '); // between the levels of a name
  return packet;
}

function ownPacket(request: DrawingRequest): ChartPacket | undefined {
  const { word, value, table } = request;
  if (!table) return typeof value === 'string' ? undefined : value;
  const change = typeof value === 'string' ? value : '';
  const isAnswer = word.includes('Wizard') && change !== '';
  if (isAnswer) read_MetaDataWizard(change);
  const overrides = isAnswer && change.includes('|PARAMS|') ? page.jsonChart : undefined;
  page.iRowFilter = rowOf(word, change);
  const text = table._paintChart(page.iRowFilter, false, '', overrides, effectsAfter(request));
  if (word !== 'CHARTWizardScs') page.jsonChart = {}; // only that answer also counts for the drawing
  return typeof text === 'string' ? readPacket(text) : undefined;
}

/** The effects that the chart is about to get: which rows it shows, and in which order, goes by them. */
function effectsAfter(request: DrawingRequest): string | undefined {
  const [option, value] = changeIn(request);
  const [word] = /^(Command|GalleryMultiple|Gallery)/.exec(option) ?? [];
  if (!word || value === 'redrawChart') return undefined;
  const [parts] = cutDefinition(request.table?.GraphMD || getChartDefault());
  if (word === 'Command') applyCommands(value, parts);
  else parts.effects = parts.effects.replace(/^[^,]*/, () => (word === 'Gallery' ? `${value}#${value}` : value));
  return parts.effects;
}

/** After a click on a row the chart shows only that one. */
function rowOf(word: string, value: string): number {
  return word === ONE_ROW ? Number.parseInt(value, 10) - 1 : -1;
}

function broughtPacket({ word, value }: DrawingRequest): ChartPacket | undefined {
  const packet = typeof value === 'string' ? readPacket(value) : value;
  if (word !== EXCHANGE) return packet;
  packet.srcChartGUI = tableWithId(tableIdIn(packet.id ?? ''))?.GraphMD || packet.srcChartGUI;
  return packet;
}
