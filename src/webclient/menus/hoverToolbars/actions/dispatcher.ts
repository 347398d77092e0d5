/** What the buttons of a component's toolbar do, other than with reports. */
import { type DesignerPage, page } from '../../../../page';
import { call } from '../../../common/attempt';
import { GetElementWithId } from '../../../common/elements';
import { colMenuGraph } from '../../columnMenus/chartColumnMenus';
import { TDEAS } from '../../tableToolbar/tableToolbar';
import { useOtherActions } from '../buttons';
import '../toolbar';
import { animateChart, chooseChartKind, chooseEffects, chooseView, openChartWizard, saveChart } from './chartActions';
import { changePeriodType, pickDate } from './periodActions';
import { MenuTable } from './tableMenus';

/** `asked`: the operation that does it in the end. Without that on the page there is no such button. */
interface Action {
  asked?: keyof DesignerPage & string;
  run(event: MouseEvent, parameter: string, word: string): void;
}

const DIMENSIONS = 4;
const INDICATORS = 1;
const ALL_COLUMNS = -1;

const actions = {
  PROPS: { asked: 'ShowProps', run: (_, component) => call(window, { ShowProps: [component, false] }) },
  TDEAS: { run: commandTableOfToolbar },
  MenuTableAdd: { asked: 'getAddMenu', run: MenuTable },
  MenuTableProps: { asked: 'getPropsMenu', run: MenuTable },
  MenuTablePropsGrp: { asked: 'getPropsMenu', run: MenuTable },
  MenuTableShowColumn: { asked: 'getShowColMenu', run: MenuTable },
  ChartMenu_ShowTable: { run: chooseView },
  ChartMenu_Save: { run: saveChart },
  ChartMenu_ShowWizard: { run: openChartWizard },
  ChartMenu_ShowEffects: { run: chooseEffects },
  ChartMenu_Gallery: { run: chooseChartKind },
  ChartMenu_Animation: { run: animateChart },
  ChartMenu_ChangeDim: { run: (event, chart) => colMenuGraph(event, DIMENSIONS, ALL_COLUMNS, chart) },
  ChartMenu_Inds: { run: (event, chart) => colMenuGraph(event, INDICATORS, ALL_COLUMNS, chart) },
  GaugeMenu_ShowWizard: { asked: 'GetWDComponentMenu', run: openComponentMenu },
  MapMenu_ShowWizard: { asked: 'GetWDComponentMenu', run: openComponentMenu },
  DFShowCalendar: { run: pickDate },
  DFChangePeriod: { run: changePeriodType },
} satisfies Readonly<Record<string, Action>>;

export type ActionWord = keyof typeof actions;

export function canRun(word: ActionWord): boolean {
  const { asked }: Action = actions[word];
  return asked === undefined || typeof Reflect.get(window, asked) === 'function';
}

export function Process_Action(event: MouseEvent, word: ActionWord, parameter: string): void {
  // What the button opens lies over the chart's toolbar and its list of series.
  page.ChartTableID ??= '';
  for (const id of ['ChartToolBarMenu', `${page.ChartTableID}_CHART_legendBox`]) {
    const element = GetElementWithId(id);
    if (element) element.style.zIndex = '1';
  }
  page.LastTableEASTree = '';
  const action: Action | undefined = actions[word];
  action?.run(event, parameter, word);
}

useOtherActions({ canRun, run: Process_Action });

/** What is chosen in the explorer afterwards goes to this table, too. */
function commandTableOfToolbar(_event: MouseEvent, command: string): void {
  page.LastTableEASTree = page.LastMenuShowed;
  TDEAS(command);
}

function openComponentMenu(event: MouseEvent, componentId: string): void {
  const component = GetElementWithId(componentId);
  if (component) call(window, { GetWDComponentMenu: [event, component] });
}
