/** What a table can be told: rows that are dragged onto it, each with the command as its value. */
import { page } from '../../../../page';
import { type ColumnFunction, chartGallery, columnFunctions } from '../../../data/catalogue/columnFunctions';
import { addressOnly } from '../../tree/widget/nodeImages';
import '../../../data/catalogue/reports';
import { nodeRow, type TreeNodeRow } from '../../tree/node/nodeRow';
import { labelMarkup } from '../explorerTree';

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

/** The key of its text or, for data, the name itself. */
type Name = number | string;

export function commandRows(): TreeNodeRow[] {
  return [
    command(97, 'DEL', 'DEL', 'delete.gif'),
    group(123, 'SEE', 'ver_como.gif', [help('see_as', 'SAS'), ...functionRows('SEE,', 'see')]),
    group(124, 'DUP', 'duplicar_como.gif', [help('duplicate_as', 'DAS'), ...functionRows('DUP,', 'dup')]),
    group(217, 'CHART', 'graficas2.gif', [
      help('charts', 'CHR'),
      ...chartGallery.map(({ key, text, image }) => command(text, `CHART,${key}`, 'CHART_', image)),
    ]),
    group(125, '', 'visibilidad.gif', [
      help('visibility', 'VIS'),
      ...commands('VIS,', 'VIS_', [333, 334, 335, 336, 337, 338]),
      ...alarmRows('VIS,6,', 'VIS_'),
    ]),
    nodeRow({ name: 'Bubble Up', image: 'images/bubbleup.gif', key: '', children: bubbleRows() }),
    group(276, 'COL', 'column.gif', columnRows()),
    group(344, '', 'periodosperson_22.gif', [
      help('comparative_periods', 'CMP'),
      ...commands('CMP,', 'CMP_', [345, 346, 347, 348]),
    ]),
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
      ...page.aTemplateKeys.map((key, position) => data(page.aTemplateNames[position], `TEM,${key}`, 'TEMPLATE_')),
    ]),
    command(413, 'SPTR,', 'SEP_', 'separator.gif'),
  ];
}

/** `word` begins the names of its help pages. */
function functionRows(prefix: string, word: string): TreeNodeRow[] {
  const rowOf = ({ key, text, members }: ColumnFunction): TreeNodeRow => {
    if (!members) return command(text, prefix + key, 'DEF');
    if (members === 'alarms') return group(text, 'DEF', '', alarmRows(`${prefix}${key},`, 'DEF'));
    const rows = members.map(rowOf);
    return group(text, 'DEF', '', key === '11' ? [help(`${word}_as_variation`, 'SVR'), ...rows] : rows);
  };
  return columnFunctions.map(rowOf);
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

function alarmRows(prefix: string, key: string): TreeNodeRow[] {
  return page.aAlarmKeys.map((alarm, position) =>
    data(page.aAlarmDescs[position], prefix + alarm, key, page.aAlarmImgs[position]),
  );
}

function listedRows(word: string, keys: readonly Name[] = [], names: readonly string[] = []): TreeNodeRow[] {
  return keys.map((key, position) => data(names[position], `${word},${key}`, `${word}_`));
}

/** Commands that are numbered in the order of these texts. */
function commands(prefix: string, key: string, texts: readonly number[]): TreeNodeRow[] {
  return texts.map((text, number) => command(text, prefix + number, key));
}

function command(text: Name, dragValue: string, key: string, image = ''): TreeNodeRow {
  return nodeRow({ type: 'Drag', name: page.ML[text] ?? '', dragValue, key, ...picture(image) });
}

/** A command with a name from the data, whose picture has its whole address. */
function data(name = '', dragValue: string, key: string, image?: string): TreeNodeRow {
  return nodeRow({
    type: 'Drag',
    name: labelMarkup(name),
    dragValue,
    key,
    ...(image && { image: addressOnly(image) }),
  });
}

function group(text: Name, key: string, image: string, children: readonly TreeNodeRow[]): TreeNodeRow {
  return nodeRow({ name: page.ML[text] ?? '', key, children, ...picture(image) });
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

function picture(image: string): { image?: string } {
  return image ? { image: `images/${image}` } : {};
}
