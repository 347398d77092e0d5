/** What a table can be told: rows that are dragged onto it, each with the command as its value. */
import { page } from '../../../../page';
import { chartKinds } from '../../../data/catalogue/chartKinds';
import type { Key } from '../../../data/catalogue/cubes';
import '../../../data/catalogue/reports';
import { functionRows } from '../../tree/commands/functionRows';
import {
  command,
  commands,
  comparativePeriodRows,
  group,
  namedCommand,
  visibilityRows,
} from '../../tree/commands/rows';
import { nodeRow, type TreeNodeRow } from '../../tree/node/nodeRow';

declare module '../../../../page' {
  interface PageState {
    /** The alarms of the repository, its operands and its divisors: keys, descriptions and pictures in parallel. */
    aAlarmKeys: (number | string)[];
    aAlarmDescs: string[];
    aAlarmImgs: string[];
    aOpsKeys: (number | string)[];
    aOpsDescs: string[];
    aOpsDKeys: (number | string)[];
    aOpsDDescs: string[];
  }
}
page.aAlarmKeys ??= [];
page.aAlarmDescs ??= [];
page.aAlarmImgs ??= [];
page.aOpsKeys ??= [];
page.aOpsDescs ??= [];
page.aOpsDKeys ??= [];
page.aOpsDDescs ??= [];

export function commandRows(): TreeNodeRow[] {
  return [
    command(97, 'DEL', 'DEL', 'delete.gif'),
    group(123, 'SEE', 'ver_como.gif', [help('see_as', 'SAS'), ...functions('SEE,', 'see')]),
    group(124, 'DUP', 'duplicar_como.gif', [help('duplicate_as', 'DAS'), ...functions('DUP,', 'dup')]),
    group(217, 'CHART', 'graficas2.gif', [
      help('charts', 'CHR'),
      ...chartKinds.map(({ key, text, image }) => command(text, `CHART,${key}`, 'CHART_', image)),
    ]),
    group(125, '', 'visibilidad.gif', [help('visibility', 'VIS'), ...visibilityRows(page)]),
    nodeRow({ name: 'Bubble Up', image: 'images/bubbleup.gif', key: '', children: bubbleRows() }),
    group(276, 'COL', 'column.gif', columnRows()),
    group(344, '', 'periodosperson_22.gif', [help('comparative_periods', 'CMP'), ...comparativePeriodRows()]),
    group(539, 'OPE', 'operands.gif', [
      help('add_operand', 'OPE'),
      ...listedRows('OPE', page.aOpsKeys, page.aOpsDescs),
    ]),
    group(540, 'OPD', 'operandsdivisor.gif', [
      help('add_operanddivisor', 'OPD'),
      ...listedRows('OPD', page.aOpsDKeys, page.aOpsDDescs),
    ]),
    group(101, '', 'properties.gif', [
      command(501, 'PROP,ShowFilter', 'PROP_'),
      command(571, 'PROP,ShowHeaderComms', 'PROP_'),
    ]),
    group(570, 'TEMPLATE', 'templates.gif', [
      help('TEMPLATE', 'TEMPLATE'),
      ...page.aTemplateKeys.map((key, position) =>
        namedCommand(page.aTemplateNames[position], `TEM,${key}`, 'TEMPLATE_'),
      ),
    ]),
    command(413, 'SPTR,', 'SEP_', 'separator.gif'),
  ];
}

/** `word` begins the name of a help page. */
function functions(prefix: string, word: string): TreeNodeRow[] {
  return functionRows({ prefix, alarms: page, help: help(`${word}_as_variation`, 'SVR') });
}

function bubbleRows(): TreeNodeRow[] {
  return [
    help('bubble_up', 'BUP'),
    command(193, 'BU_9', 'BU_9', 'delete-tb.gif'),
    command(424, 'BU_0', 'BU_0'),
    command(129, 'BU_1', 'BU_1'),
    command(346, 'BU_2', 'BU_2'),
    command(347, 'BU_3', 'BU_3'),
  ];
}

function columnRows(): TreeNodeRow[] {
  return [
    command(277, 'HIDE', 'COL_'),
    command(278, 'SHOWKEYS', 'COL_'),
    command(681, 'SHOWPIVDET', 'COL_'),
    command(81, 'PROP,editInd', 'PROP_'),
    command(353, 'PROP,SubDim', 'PROP_'),
    group(279, '', '', commands('ORDER,0,', 'COL_', [280, 281])),
    group(282, '', '', commands('ORDER,1,', 'COL_', [280, 281])),
    group(106, '', '', commands('TOT,', 'COL_', [448, 129, 130, 131, 366])),
  ];
}

function listedRows(word: string, keys: readonly Key[] = [], names: readonly string[] = []): TreeNodeRow[] {
  return keys.map((key, position) => namedCommand(names[position], `${word},${key}`, `${word}_`));
}

/** A click opens the help page. */
function help(topic: string, key: string): TreeNodeRow {
  return nodeRow({
    name: page.ML[65] ?? '',
    dragValue: `HELP,${topic}`,
    image: 'images/sub_ayuda.gif',
    key: `HELP_${key}`,
  });
}
