/** "Duplicate as Function": what is dropped on a column of values adds a copy of it that shows them so. */

import { page } from '../../../page';
import { specialhtmltochars } from '../../common/markup';
import { isSet } from '../../common/values/flags';
import { type ColumnFunction, columnFunctions } from '../../data/catalogue/columnFunctions';
import { pictureOf } from '../../data/catalogue/functionPictures';
import { frameSet } from '../page/frameSet';
import type { ExplorerItem } from '../workspace/explorerTree/explorerTree';
import { COMMA, folder, item } from './items';

/** Of the functions behind the tenth, those that reports have. */
const IN_REPORTS = new Set([12, 13, 17, 18, 19, 20, 26, 128, 132, 133, 825]);

/** A copy counts within the first level of rows: of these functions only that form is offered. */
const BY_LEVEL = new Set(['128', '132', '133']);

const RANKING = '825';

/** The server's page puts the branch into its description of the explorer. */
export function getDuplicateAsStruct(): ExplorerItem {
  const isReport = isSet(frameSet()?.bAsReport);
  const offered = columnFunctions.filter(({ key }) => !isReport || Number(key) <= 10 || IN_REPORTS.has(Number(key)));
  return folder('DUP', page.ML.dupl_as_func, offered.map(itemOf));
}

function itemOf({ key, text, image, members }: ColumnFunction): ExplorerItem {
  const name = page.ML[key === '0' ? 127 : text] ?? '';
  if (members === 'alarms') return folder(key, name, alarms(key), image);
  const [first] = members ?? [];
  if (first && BY_LEVEL.has(key)) return copy(first.key, name, pictureOf(image, false));
  if (!members) return copy(key, name, pictureOf(image, true));
  const isForm = key.includes('-'); // of the variation
  const picture = key === RANKING ? pictureOf(image, false) : image;
  return folder(key.replace('-', ','), name, members.map(itemOf), isForm ? undefined : picture);
}

function copy(key: string, name: string, picture?: string): ExplorerItem {
  return item(`DUP${COMMA}${key.replaceAll(',', COMMA)}`, name, picture, { tooltip: page.ML.drag_dup_to_add });
}

function alarms(key: string): ExplorerItem[] {
  const { aAlarmKeys = [], aAlarmDescs = [], aAlarmImgs = [] } = frameSet() ?? {};
  return aAlarmKeys.map((alarm, place) => {
    const { im1, im2, ...leaf } = copy(`${key},${alarm}`, specialhtmltochars(aAlarmDescs[place] ?? ''));
    return { ...leaf, im0: `../../../${aAlarmImgs[place] ?? ''}` };
  });
}
