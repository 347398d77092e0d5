/*
 * Builds the menu of a gauge. The names of its needles come from the stored definition, but only
 * those with a filter are listed for filtering and deleting. The two are matched by position, so
 * the first name belongs to the filter that ends in `_1`.
 */
import { page, type StagePage } from '../../../../page';
import { BETWEEN_RECORDS, fieldsOf } from '../../../chart/gauges/recordTexts';
import { choice, type MenuEntry, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { PLACES, settingsIn } from '../../../common/components/componentSettings';
import { isSet } from '../../../data/stageState/tableSettings';
import { hasFilter } from '../properties';

const AFTER_NEEDLES = '_#needles#_';
const MOST_NEEDLES = 49;

export function gaugeMenu(component: string): MenuEntry[] {
  const { ML } = page;
  // The entry is either a list of settings or the definition itself, which then has no name beside
  // it. A missing entry ends as an empty definition, without needles.
  const gauge: unknown = (window as unknown as StagePage).aCompsInfo?.INFO?.[component];
  const { needles: definition, name } = Array.isArray(gauge)
    ? settingsIn(gauge, PLACES.gauge)
    : { needles: gauge, name: '' };
  const names = needleNames(String(definition ?? ''));
  const filtered = filteredNeedles(component);
  // With the names Sales, Cost and Rest and filters for `_1` and `_2`, Sales and Cost remain.
  const needles = names.slice(0, filtered);
  const ofEach = (word: string) =>
    needles.map((needle, place) => choice(`${word}${place + 1}`, `${place + 1} - ${needle}`));
  return [
    choice('WIZARD_Gauge', ML[101]),
    // Filters without their needles: the gauge is not as it should be.
    ...when(filtered <= names.length, choice('Name', ML[767], isSet(name))),
    ...when(
      needles.length > 0,
      { title: ML[108], entries: ofEach('Filter') },
      { title: ML[193], entries: ofEach('Delete') },
    ),
  ];
}

/** How many needles have a filter, without a gap from the first one on. */
function filteredNeedles(component: string): number {
  let count = 0;
  // Counting stops at the first number without a filter: with filters at 1 and 3 the result is 1.
  while (count < MOST_NEEDLES && hasFilter(`${component}_${count + 1}`)) count++;
  return count;
}

function needleNames(definition: string): string[] {
  const [needles = ''] = definition.split(AFTER_NEEDLES);
  // The name is the first field of each record: `Sales@x` gives Sales. Empty records are left out,
  // so an empty definition gives no names rather than one blank name.
  return needles.split(BETWEEN_RECORDS).flatMap((needle) => (needle ? (fieldsOf(needle)[0] ?? '') : []));
}
