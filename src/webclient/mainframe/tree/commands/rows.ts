/** Rows that are dragged onto a table, each with a command as its value. */
import { page } from '../../../../page';
import { specialhtmltochars } from '../../../common/markup';
import '../../../common/texts/table';
import type { Key } from '../../../data/catalogue/cubes';
import { nodeRow, type TreeNodeRow } from '../node/nodeRow';
import { addressOnly } from '../widget/nodeImages';

/** The key of a text. */
type TextKey = number | string;

/** `image` is a file among the client's pictures. */
export function command(text: TextKey, dragValue: string, key: string, image = ''): TreeNodeRow {
  return nodeRow({ type: 'Drag', name: page.ML[text] ?? '', dragValue, key, ...picture(image) });
}

/** Commands that are numbered in the order of these texts. */
export function commands(prefix: string, key: string, texts: readonly number[]): TreeNodeRow[] {
  return texts.map((text, number) => command(text, prefix + number, key));
}

/** A command with a name from the data, whose picture has its whole address. */
export function namedCommand(name = '', dragValue: string, key: string, image?: string): TreeNodeRow {
  return nodeRow({
    type: 'Drag',
    name: specialhtmltochars(name),
    dragValue,
    key,
    ...(image && { image: addressOnly(image) }),
  });
}

export function group(text: TextKey, key: string, image: string, children: readonly TreeNodeRow[]): TreeNodeRow {
  return nodeRow({ name: page.ML[text] ?? '', key, children, ...picture(image) });
}

function picture(image: string): { image?: string } {
  return image ? { image: `images/${image}` } : {};
}

/** The alarms of the repository: keys, descriptions and pictures in parallel. */
export interface Alarms {
  aAlarmKeys?: readonly Key[];
  aAlarmDescs?: readonly string[];
  aAlarmImgs?: readonly string[];
}

export function alarmRows(alarms: Alarms, prefix: string, key: string): TreeNodeRow[] {
  const { aAlarmKeys = [], aAlarmDescs = [], aAlarmImgs = [] } = alarms;
  return aAlarmKeys.map((alarm, place) => namedCommand(aAlarmDescs[place], prefix + alarm, key, aAlarmImgs[place]));
}

/** Which rows or columns of a table show. */
export function visibilityRows(alarms: Alarms): TreeNodeRow[] {
  return [...commands('VIS,', 'VIS_', [333, 334, 335, 336, 337, 338]), ...alarmRows(alarms, 'VIS,6,', 'VIS_')];
}

/** What an indicator is compared with. */
export function comparativePeriodRows(): TreeNodeRow[] {
  return commands('CMP,', 'CMP_', [345, 346, 347, 348]);
}
