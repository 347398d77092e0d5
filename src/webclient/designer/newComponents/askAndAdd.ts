/** What the toolbar and the palette offer becomes a new component of the dashboard. */
import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import '../../common/texts/table';
import { kinds } from './kinds';
import { openSlideShow } from './slideShow';

const APPLY = 1;

/** `phase`: 1 adds it; otherwise it is dragged over the dashboard, and `false` says that it may be dropped there. */
export function mayAddComp(phase: number | string, key: string): boolean | undefined {
  if (!openSlideShow()) keepScrollPosition();
  const kind = kinds[key];
  if (Number(phase) === APPLY) {
    kind?.add();
    return undefined;
  }
  if (window.top) window.top.document.title = `${page.ML[157]} - ${kind?.hint?.(page.ML) ?? ''}`;
  return false;
}

/** The next page scrolls there again: the new component is where people look. */
function keepScrollPosition(): void {
  const { scrollLeft, scrollTop } = document.documentElement;
  setFieldValue('scrollAtAddComp', [scrollLeft, scrollTop].map(Math.trunc).join('_XWSEP_'));
}
