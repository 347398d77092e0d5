/** Dimension filters that follow another one: its new choice takes theirs back. */
import { type ComboPage, page, pageWith, type StagePage } from '../../../page';
import { GetElementWithId, GetIFrameSonWithId } from '../../common/elements';
import { setDataDivInfo } from '../dataFrames/filterDataFrame';
import { fieldOfFilter, textOf } from '../synchronisation/dimensionFilter';

declare module '../../../page' {
  interface PageState {
    /** By the id of a dimension filter, "DIM2", what last took its choice back. */
    aDimsReverseBISyncTo: Record<string, string | undefined>;
  }
}
page.aDimsReverseBISyncTo ??= {};

/** Operands and tables leave the dimension filters as they are. */
const LEAVES_FILTERS = /OPD|OPE|TD/;

/** Goes back to all members. The filter then tells its own followers. */
export function resetFilter(filterId: string, source: string): void {
  if (LEAVES_FILTERS.test(source)) return;
  const filter = Number(filterId.slice(3));
  const isList = GetElementWithId(`IAFD_${filter}`) !== null;
  const all = GetElementWithId(`DataAll${filter}`);
  if (all instanceof HTMLInputElement) all.checked = true;
  const picture = isList && GetElementWithId(`IDataAll${filter}`);
  if (picture instanceof HTMLImageElement) picture.src = `${page.jsDir}images/checked.png`;
  page.aDimsReverseBISyncTo[filterId] = source;
  setDataDivInfo(filter, isList);
  const isSingle = Number(textOf(`${filterId}_one`));
  const stage = pageWith<StagePage>(window, 'SaveDataDivEsc');
  stage?.SaveDataDivEsc?.(filter, fieldOfFilter(filterId), 1, isSingle, '', 0, true);
  showNothingChosen(filterId);
}

/** In the frame of a filter that shows its choice there. */
function showNothingChosen(filterId: string): void {
  const frame = GetElementWithId(filterId);
  const caption = GetIFrameSonWithId(filterId, 'myselect');
  const button = GetIFrameSonWithId(filterId, 'mybutton');
  const name = textOf(`${filterId}_MD_N`);
  if (caption) {
    caption.textContent = name;
    caption.title = name;
  }
  if (!button || !(frame instanceof HTMLIFrameElement)) return;
  button.onclick = () => pageWith<ComboPage>(frame.contentWindow, 'ButtonClick')?.ButtonClick();
}
