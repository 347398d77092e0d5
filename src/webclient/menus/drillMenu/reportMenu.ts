/** The dimensions of a drill menu once more: each opens a report instead of an analysis. */
import { page } from '../../../page';
import type { MenuKeys, MenuLabels } from '../../common/menus/quickMenu';
import '../../common/texts/table';
import { SUGGESTION } from '../../data/catalogue/dimensionMenus/ordering';

/** Reports have no use for them, nor for separators. */
const LEFT_OUT: readonly string[] = [`${SUGGESTION}`, 'Ranges', 'T1', '-1'];

export function DuplicateKeysToReport(keys: MenuKeys): MenuKeys {
  return keys.flatMap((key): MenuKeys => {
    if (!Array.isArray(key)) return LEFT_OUT.includes(String(key)) ? [] : [`REP${key}`];
    const isLeftOut = !Array.isArray(key[0]) && LEFT_OUT.includes(String(key[0]));
    return isLeftOut ? [] : [DuplicateKeysToReport(key)];
  });
}

/** The labels of what is left out go, too. The title stays. */
export function DuplicateDescsToReport([title = '', ...labels]: MenuLabels): MenuLabels {
  const { ML } = page;
  const ranges = `${ML[508]}_XWSep_ranges.gif`;
  const leftOut: unknown[] = [
    `${ML[556]}_XWSep_dimensionblue.gif`,
    `${ML[202]}_XWSep_templates.gif`,
    ranges,
    `*${ranges}`,
    '---',
  ];
  const copies = labels.flatMap((label) => {
    if (!Array.isArray(label)) return leftOut.includes(label) ? [] : [label];
    return label[0] === ML.avanzado ? [] : [DuplicateDescsToReport(label)];
  });
  return [title, ...copies];
}
