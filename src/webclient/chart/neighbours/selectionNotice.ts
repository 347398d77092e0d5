/** Tells which categories somebody is choosing, where the page has a place for it. */
import { page } from '../../../page';
import type { Range } from '../../../surroundings/drawing/surface';
import '../../common/texts/table';
import { fingerScale } from '../../common/device/fingerSize';
import { GetElementWithId } from '../../common/elements';

const SHOWN = 'isShown';

export function showSelection({ min, max }: Range, categories: readonly string[], chart: HTMLElement): void {
  const notice = GetElementWithId('chartMasterInf');
  if (!notice) return;
  const [first, last] = [min, max].map((at) => (categories[at] ?? '').replace(/<br *\/?>/gi, ''));
  notice.textContent = `${page.ML[362]}(${max - min}) :\u00a0\u00a0\u00a0${first}\u00a0\u00a0->\u00a0\u00a0${last}`;
  notice.classList.add(SHOWN);
  notice.style.transform = `scale(${fingerScale()})`;
  notice.style.left = `${chart.offsetLeft + (chart.offsetWidth - notice.offsetWidth) / 2}px`;
  notice.style.top = `${chart.offsetTop - notice.offsetHeight}px`;
}

export function fadeSelection(): void {
  GetElementWithId('chartMasterInf')?.classList.remove(SHOWN);
}
