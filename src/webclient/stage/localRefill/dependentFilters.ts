/** Dimension filters that follow another one: its new choice takes theirs back. */
import { type ComboPage, page, pageWith, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { GetElementWithId, GetIFrameSonWithId, textOf } from '../../common/elements';
import { writeCaption } from '../filterFrames/caption';
import { setDataDivInfo } from '../filterFrames/memberBoxes';
import { fieldOfFilter } from '../synchronisation/dimensionFilter';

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
  const all = GetElementWithId(`DataAll${filter}`);
  page.aDimsReverseBISyncTo[filterId] = source;
  if (GetElementWithId(`IAFD_${filter}`)) {
    call(window, { setMarkAllOptionDim: [filter] }); // its members stand on the dashboard, and show what is ticked
  } else {
    if (all instanceof HTMLInputElement) all.checked = true;
    setDataDivInfo(filter, false);
  }
  const isSingle = Number(textOf(`${filterId}_one`));
  const stage = pageWith<StagePage>(window, 'SaveDataDivEsc');
  stage?.SaveDataDivEsc?.(filter, fieldOfFilter(filterId), 1, isSingle, '', 0, true);
  showNothingChosen(filterId);
}

/** In the frame of a filter that shows its choice there. Its button makes the list anew. */
export function showNothingChosen(filterId: string): void {
  const frame = GetElementWithId(filterId);
  const button = GetIFrameSonWithId(filterId, 'mybutton');
  writeCaption(filterId, textOf(`${filterId}_MD_N`));
  if (!button || !(frame instanceof HTMLIFrameElement)) return;
  button.onclick = () => pageWith<ComboPage>(frame.contentWindow, 'ButtonClick')?.ButtonClick();
}
