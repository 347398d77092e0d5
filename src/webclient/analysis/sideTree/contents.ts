import { isInPhoneApp } from '../../common/pageContext';
import { chartKinds } from '../../data/catalogue/chartKinds';
import { functionRows } from '../../mainframe/tree/commands/functionRows';
import { command, comparativePeriodRows, group, visibilityRows } from '../../mainframe/tree/commands/rows';
import { SEPARATOR, type TreeNodeRow } from '../../mainframe/tree/node/nodeRow';
import { frames, isReport } from '../toolbar/pagesAround';
import { bubbleUpRow } from './bubbleUp';
import { cubeRows, dimensionsRow, indicatorsRow } from './cube';
import { componentsRow, languageRows, propertiesRow, reportFunctions } from './report';

/** Fills the tree. */
export function initTree(): TreeNodeRow[] {
  if (isReport()) {
    const parts = [componentsRow(), propertiesRow()];
    return isInPhoneApp() ? parts : [...parts, ...functionsRows(reportFunctions), ...languageRows()];
  }
  if (isInPhoneApp()) return [dimensionsRow(), indicatorsRow()];
  return [
    ...cubeRows(),
    ...functionsRows(),
    group(217, 'CHART', 'graficas2.gif', chartKinds.map(chartRow)),
    group(125, '', 'visibilidad.gif', visibilityRows(frames ?? {})),
    bubbleUpRow(),
    group(344, '', 'periodosperson_22.gif', comparativePeriodRows()),
  ];
}

/** Keys of nodes that aren't as in other trees. */
const FUNCTION_KEYS = { 11: 'DUP_', '11,0': 'DUP_', '11,999': 'DUP_', 20: 'SEE_', alarm: 'ALA_', 6: 'SEE_', 7: 'SEE_' };

function functionsRows(functions?: typeof reportFunctions): TreeNodeRow[] {
  const rows = (prefix: string) =>
    functionRows({ prefix, alarms: frames ?? {}, keys: FUNCTION_KEYS, ...(functions && { functions }) });
  return [group(123, 'SEE', 'ver_como.gif', rows('SEE,')), group(124, 'DUP', 'duplicar_como.gif', rows('DUP,'))];
}

function chartRow({ key, text, image }: (typeof chartKinds)[number]): TreeNodeRow {
  const apply = `images/sub_aplicar.gif|197|ApplyChart|${key}`;
  return command(text, `CHART,${key}`, 'CHART_', [image, apply].join(SEPARATOR));
}
