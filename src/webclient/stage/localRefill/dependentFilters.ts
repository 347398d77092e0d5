/** Dimension filters that follow another one: its new choice takes theirs back. */
import { type ComboPage, page, pageWith, type StagePage } from '../../../page';
import { GetElementWithId, GetIFrameSonWithId, textOf } from '../../common/elements';
import { writeCaption } from '../filterFrames/caption';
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
  page.aDimsReverseBISyncTo[filterId] = source;
  const stage = pageWith<StagePage>(window, 'SaveDataDivEsc');
  stage?.SaveDataDivEsc?.(Number(filterId.slice(3)), fieldOfFilter(filterId), 1, 0, '', 0, true);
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
