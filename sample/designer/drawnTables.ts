/** What a table is drawn as besides: a chart, or a view that it feeds. Whoever chooses the same again takes it back. */
import { nextId, typeOf } from './componentIds';
import { componentWith, type DesignedBox, draft } from './design';

/** By the client's words, which are also the kinds of the views. */
const DRAWINGS = ['ChartTable', 'Grafo', 'Wheel', 'Tree', 'TreeMap', 'HeatMap', 'Venn'];

export const drawingCommands = Object.fromEntries(DRAWINGS.map((drawing) => [drawing, draw]));

export const chartOfTable = (table: string): string => table.replace(/^155_/, '170_');

/** It comes to the place of the one before, or below the table. A chart waits behind the view that took its place. */
function draw({ target, option }: { target: string; option: string }): undefined {
  const table = componentWith(target);
  if (!table || typeOf(target) !== 155) return;
  const design = draft();
  const chart = chartOfTable(target);
  const isChart = option === 'ChartTable';
  const before = design.components.find(({ id, feeder }) => id === chart || feeder === target);
  const earlierChart = before?.id === chart ? before : before?.chartBehind;
  design.components = design.components.filter((component) => component !== before);
  const { left, top, width, height } = before ?? { ...table, top: table.top + table.height + 10 };
  const box = { left, top, width, height };
  if (before && (isChart ? before.id === chart : before.kind === option)) {
    if (!isChart && earlierChart) design.components.push({ ...earlierChart, ...box });
    else table.isHidden = false;
    return;
  }
  const chartBehind = earlierChart && { chartBehind: earlierChart };
  const drawing: DesignedBox = isChart
    ? { id: chart, ...earlierChart, ...box }
    : { id: nextId(180, design.components), ...box, kind: option, feeder: target, ...chartBehind };
  design.components.push(drawing);
}
