/** A page of its own that holds the filters: its lists stand below each other, in a window as wide as they need. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';

declare module '../../../page' {
  interface PageState {
    /** "filter.php" on that page. */
    sFromFile?: string;
  }
}

/** The least width of the window, and of the area with the lists in it. */
const LEAST = { window: 445, area: 380 };
const MARGIN = 100;

export function isFilterPage(): boolean {
  return page.sFromFile === 'filter.php';
}

/** Makes room for the widest open list and puts the lists in the middle. */
export function setPosDivsDims(): void {
  const area = GetElementWithId('id_Step1');
  if (!area) return;
  const lists = Array.from(document.querySelectorAll<HTMLElement>('.DataMList'));
  const open = lists.filter(({ id, style }) => id.startsWith('DataDiv') && style.visibility !== 'hidden');
  const widest = Math.max(0, ...open.map(widthOf));
  const present = area.offsetWidth + MARGIN;
  if (widest > present) resize(area, widest + MARGIN, widest + MARGIN / 2);
  else if (widest < LEAST.area && present > LEAST.window) resize(area, LEAST.window, LEAST.area);
  for (const list of lists) {
    const width = widthOf(list);
    if (width > 0) list.style.left = `${Math.max(0, (area.offsetWidth - width) / 2)}px`;
  }
}

function widthOf({ style }: HTMLElement): number {
  return Number.parseFloat(style.width) || 0;
}

function resize(area: HTMLElement, windowWidth: number, areaWidth: number): void {
  area.style.width = `${areaWidth}px`;
  window.resizeTo(windowWidth, window.outerHeight);
  window.moveTo((screen.availWidth - windowWidth) / 2, (screen.availHeight - window.outerHeight) / 2);
}
