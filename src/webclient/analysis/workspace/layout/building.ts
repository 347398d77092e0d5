/**
 * The cells of the page: the explorer on the left; beside it the bar of the period, and below that the workspace, where
 * the chart stands above the table, with a panel for properties on the right.
 */
import { page } from '../../../../page';
import type { Cell, CellOptions } from '../../../../surroundings/ui/cell';
import { ui } from '../../../../surroundings/ui/ui';
import '../../../common/texts/table';
import '../../../data/stageState/userValues';
import { updateDIPEASExplorer } from '../../page/askedByOthers';
import { frameSet } from '../../page/frameSet';
import '../../page/singlePageValues';
import { panelFolded, panelOpened } from '../propertiesPanel/showing';
import { keepChartFitting } from './chartSize';
import { PERIOD_BAR_HEIGHT, shCellEasPeriodo } from './periodBar';
import { finishResizeLayout, PROPERTIES_WIDTH } from './resizing';
import { showOnlyTable } from './viewModes';

const EXPLORER_WIDTH = 250;
/** In a smaller window the explorer would cover the table. */
const ROOM_FOR_EXPLORER = 600;

/** The page has come so far that its body stands; its table is made later. */
export function initLayout(): void {
  document.body.classList.add('easWorkspace');
  page.layEasMain = ui.layout(document.body, { row: ['a'] });
  page.cellEasMain = page.layEasMain.cells('a');
  page.cellEasMain.border = false;
  buildGrid(page.cellEasMain);
  if (page.cellEasPeriodo) fillPeriodBar(page.cellEasPeriodo);
  if (page.cellEasContWorkSpace) buildWorkspace(page.cellEasContWorkSpace);
  showOnlyTable();
  page.layEasMain.on('resize', finishResizeLayout);
  page.layEasGrid?.on('splitterEnd', finishResizeLayout);
  page.layEasWorkSpaceProps?.on('splitterEnd', finishResizeLayout);
  const { cellEasProps: properties } = page;
  if (properties)
    page.aEventsCellProps = [properties.on('expand', panelOpened), properties.on('collapse', panelFolded)];
}

function buildGrid({ content }: Cell): void {
  const { bMenuExplorer: hasExplorer, ML } = page;
  [page.cellIdEasPeriodo, page.cellIdEasWorkSpace] = hasExplorer ? ['b', 'c'] : ['a', 'b'];
  const { cellIdEasExplorer: explorer, cellIdEasPeriodo: period, cellIdEasWorkSpace: workspace } = page;
  const column = { col: [period, workspace] };
  const isCollapsed = Number(frameSet()?.bInitTree ?? 1) === 0 || innerWidth < ROOM_FOR_EXPLORER;
  const cells: Record<string, CellOptions> = { [period]: { size: PERIOD_BAR_HEIGHT, fixed: true } };
  if (hasExplorer) cells[explorer] = { size: EXPLORER_WIDTH, title: ML[102], collapsed: isCollapsed };
  const grid = ui.layout(content, hasExplorer ? { row: [explorer, column] } : column, cells);
  page.layEasGrid = grid;
  page.cellEasExplorer = hasExplorer ? grid.cells(explorer) : null;
  page.cellEasExplorer?.content.classList.add('easExplorer');
  page.cellEasPeriodo = grid.cells(period);
  page.cellEasContWorkSpace = grid.cells(workspace);
  page.cellEasContWorkSpace.border = false;
  for (const [event, isShown] of [
    ['collapse', 0],
    ['expand', 1],
  ] as const)
    grid.on(event, () => {
      updateDIPEASExplorer(isShown);
      finishResizeLayout();
    });
}

function fillPeriodBar(cell: Cell): void {
  cell.border = false;
  cell.content.id = 'contentdivload';
  const [period, path] = ['DivPeriodo', 'DivNavEAS'].map(elementWithId);
  path?.addEventListener('click', shCellEasPeriodo);
  cell.content.append(...[period, path].filter((element) => element !== undefined));
}

function buildWorkspace({ content }: Cell): void {
  const properties: CellOptions = {
    size: PROPERTIES_WIDTH,
    fixed: true,
    title: '',
    collapsedText: page.ML[101],
    collapsed: true,
  };
  const layout = ui.layout(content, { row: [{ col: ['a', 'c'] }, 'b'] }, { b: properties });
  page.layEasWorkSpaceProps = layout;
  page.cellEasWorkSpaceGrafica = layout.cells('a');
  page.cellEasProps = layout.cells('b');
  page.cellEasWorkSpaceTabla = layout.cells('c');
  page.cellEasProps.header = false; // open, it shows the title of its window
  page.cellEasWorkSpaceGrafica.element.id = page.idVWDialog;
  for (const cell of [page.cellEasWorkSpaceGrafica, page.cellEasWorkSpaceTabla]) cell.nDefaultHeight = cell.height;
  keepChartFitting(page.cellEasWorkSpaceGrafica);
  const windows = elementWithId('winVP');
  page.cellEasProps.mount(windows);
  page.objWindows = ui.windows(windows);
}

function elementWithId(id: string): HTMLElement {
  return Object.assign(document.createElement('div'), { id });
}
