/** Asks the server which members of a list's dimensions go together. Its reply fills the list. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { failureOf } from '../../common/requests/failureText';
import { formWithId, sendWith } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import '../../common/texts/table';
import { isSet } from '../../common/values/flags';
import { LIST, listSetting } from './owners';

/** A list that has all of its members with it asks for nothing. */
export function askForRelation(owner: string): void {
  const settings = page.aMetaFilters[owner];
  const relation = settings?.[LIST.relation] as readonly unknown[] | undefined;
  if (!settings || !relation || !isSet(relation[0])) return;
  const [cube, dimensions] = settings;
  const [, filter, indicators, period, validValues, search, isOrderedByKey, isAutomatic, isExcept, , dateFormat] =
    relation;
  const setting = (name: keyof typeof LIST) => listSetting(owner, LIST[name]);
  const fields = [
    setting('number'),
    cube,
    dimensions,
    owner,
    setting('terms'),
    filter,
    indicators,
    period,
    setting('place'),
    '',
    validValues,
    search,
    isOrderedByKey,
    5,
    1,
    0,
    0,
    0,
    3,
    isAutomatic,
    isExcept,
    '',
    0,
    setting('startsClosed'),
    dateFormat,
    1,
    '',
    '',
    '',
    -1,
    '',
    '',
    1,
    0,
  ];
  const EASNewValue = fields.map((field) => String(field ?? '')).join('_XWSepMFD_');
  const { name } = hiddenFrame(`frameUpdate_${owner}`);
  sendWith({ EASNewValue }, () => {
    postIntoFrame(formWithId('ScenForm'), name, `${page.jsDir}getMFDimensionRel.php`, {
      subject: owner,
      expects: 'data',
      answered: () => endLoading(owner),
      failed: (message) => endLoading(owner, message),
    });
  });
}

/** The reply fills the list anew. What still says that it loads is not coming. */
function endLoading(owner: string, message = failureOf()): void {
  for (const item of GetElementWithId(owner)?.querySelectorAll('li') ?? []) {
    if (item.textContent === page.ML[231]) item.textContent = message;
  }
}
