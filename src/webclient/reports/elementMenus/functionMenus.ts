/** What the values of an element are shown as: in the element itself, and in a copy beside it. */
import { page } from '../../../page';
import { type MenuEntry, SEPARATOR, when } from '../../common/menus/entries';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import { type ColumnFunction, columnFunctions } from '../../data/catalogue/columnFunctions';
import type { Key } from '../../data/catalogue/cubes';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { pictureOf } from '../../data/catalogue/functionPictures';
import { entry } from '../../designer/menus/table/entries';
import { sectionOfMenu } from '../../menus/columnDialogs/reportPage';
import { currentFunction } from '../../menus/columnMenus/seeAsMenu';
import { isOneOf } from '../elementTypes';
import { elementOfMenu } from './target';

type Purpose = 'SEE' | 'DUP';
const OWN = 'SEE';
const COPY = 'DUP';

/** Trends, gauges, and the parts of KPIs. */
const NOT_IN_REPORTS = ['35', '36', '37', '202', '568'];
/** They need periods or alarms, which only indicators of cubes have. */
const NOT_OF_CONCEPTS = ['11', '12', '13', '18', '20'];
/** Accumulated values have one level in reports. */
const ONE_LEVEL = ['132', '133'];
/** A variation is an icon or a number. */
const NO_FORMS = ['11-1', '11-2'];

/** Pictures that aren't named like their function. */
const PICTURES: Readonly<Record<string, string | undefined>> = {
  '1': 'FirstLevelPercentage.gif',
  '26': 'HigherLevelPercentage.gif',
  '6': 'FirstLevelAcumulated.gif',
  '7': 'FirstLevelAcumulatedPercentage.gif',
};

/** Only indicators have functions; of all others a copy is a label with their name. */
export function functionMenus(type: Key): MenuEntry[] {
  const { ML } = page;
  const isOfConcept = Boolean(sectionOfMenu()?.divSection.isConcept);
  const offered = columnFunctions.filter(
    ({ key }) => !NOT_IN_REPORTS.includes(key) && !(isOfConcept && NOT_OF_CONCEPTS.includes(key)),
  );
  const functions = (purpose: Purpose) => offered.map((each) => entryFor(each, purpose));
  const label = entry('DUP,LBL', ML[584], 'duplic-label.gif');
  const isIndicator = isOneOf(type, 'RepIndicator');
  const copies = [...when(isIndicator, ...functions(COPY), SEPARATOR), label];
  return [
    ...when(isIndicator, { title: withIcon(ML[1095], 'seeas.gif'), entries: functions(OWN) }),
    { title: withIcon(ML[124], 'duplicateas.gif'), entries: copies },
  ];
}

function entryFor(offered: ColumnFunction, purpose: Purpose): MenuEntry {
  const { key, text, image, members } = offered;
  const { ML } = page;
  const name = (key === '0' && purpose === COPY ? ML[127] : ML[text]) ?? '';
  if (members === 'alarms') return { title: withIcon(name, image), entries: alarmEntries(key, purpose) };
  const [first] = members ?? [];
  if (first && ONE_LEVEL.includes(key)) return entryFor({ ...first, text }, purpose);
  if (members) {
    const entries = members.filter((each) => !NO_FORMS.includes(each.key)).map((each) => entryFor(each, purpose));
    return { title: withIcon(name, key.startsWith('11') ? image : pictureOf(image, false)), entries };
  }
  const picture = pictureOf(PICTURES[key] ?? image, purpose === COPY);
  return entry(`${purpose},${key}`, name, picture, purpose === OWN && key === shownFunction());
}

/** The element doesn't tell which of the alarms it has. */
function alarmEntries(key: string, purpose: Purpose): MenuEntry[] {
  const { aAlarmKeys = [], aAlarmDescs = [], aAlarmImgs = [] } = parentPage() ?? {};
  const isTicked = purpose === OWN && key === shownFunction();
  return aAlarmKeys.map((alarm, place) =>
    entry(`${purpose},${key},${alarm}`, aAlarmDescs[place] ?? '', `../${aAlarmImgs[place] ?? ''}`, isTicked),
  );
}

function shownFunction(): string {
  const { Rep_nMask, Rep_nVariationType, Rep_nTypeVar } = elementOfMenu().node;
  return currentFunction({
    nMask: Number(Rep_nMask),
    nVariationType: Number(Rep_nVariationType),
    nTypeVar: Number(Rep_nTypeVar),
  });
}
