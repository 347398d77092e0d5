/** The list of the dashboard's components, and whether all of them have drawn themselves. */
import { page } from '../../../page';
import '../../common/components/componentMarks';

declare module '../../../page' {
  interface PageState {
    /** The ids of the dashboard's components, joined by ",". */
    componentList: string;
    /** Looks every second whether all components are painted, until they are. */
    setintAll: number;
  }
}
page.componentList ??= '';
page.setintAll ??= window.setInterval(arePaintedAllComponents, 1000);

export function setComponentList(): void {
  const ids = page.componentList.split(',').filter(Boolean);
  page.aComponentList = Object.fromEntries(ids.map((id) => [id, false]));
}

export function arePaintedAllComponents(): boolean {
  const painted = Object.values(page.aComponentList).every((isPainted) => isPainted === true);
  if (painted) clearInterval(page.setintAll);
  return painted;
}
