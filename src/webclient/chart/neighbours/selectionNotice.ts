/** Tells which categories somebody is choosing, where the page has a place for it. */
import { page } from '../../../page';
import type { Range } from '../../../surroundings/drawing/surface';
import '../../common/texts/table';
import { GetElementWithId } from '../../common/elements';
import { fingerScale } from '../../common/fingerSize';

const SHOWN = 'isShown';

export function showSelection({ min, max }: Range, categories: readonly string[], { style }: HTMLElement): void {
  const notice = GetElementWithId('chartMasterInf');
  if (!notice) return;
  const [first, last] = [min, max].map((at) => (categories[at] ?? '').replace(/<br *\/?>/gi, ''));
  notice.textContent = `${page.ML[362]}(${max - min + 1}) :\u00a0\u00a0\u00a0${first}\u00a0\u00a0->\u00a0\u00a0${last}`;
  notice.classList.add(SHOWN);
  notice.style.transform = `scale(${fingerScale()})`;
  const left = Number.parseFloat(style.left) + (Number.parseFloat(style.width) - notice.offsetWidth) / 2;
  Object.assign(notice.style, { left: `${left}px`, top: `${Number.parseFloat(style.top) - notice.offsetHeight}px` });
}

export function fadeSelection(): void {
  GetElementWithId('chartMasterInf')?.classList.remove(SHOWN);
}
