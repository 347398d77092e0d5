/** Components of a dashboard are stops of the Tab key, where Enter or the space bar selects them. */
import { getFT_Component } from '../../../common/components/designedIds';
import { parentPage } from '../../../common/windows/parentPage';
import { isDashboardLayout } from '../mode';
import { selMovingObject } from './again';
import { releaseaMovObjs } from './releasing';

declare module '../../../../page' {
  interface PageState {
    /** On the main page: the component with the focus, which it gets back when the dashboard comes anew. */
    focusedComponent: string | undefined;
  }
}

export function reachByKeyboard(element: HTMLElement): void {
  const main = parentPage();
  if (!isDashboardLayout()) return;
  element.tabIndex = 0;
  element.addEventListener('keydown', selectFocused);
  if (!main) return;
  const component = getFT_Component(element.id); // a filter's element has another name once it shows as a table
  if (main.focusedComponent === component) element.focus({ preventScroll: true });
  element.addEventListener('focus', () => {
    main.focusedComponent = component;
  });
  element.addEventListener('blur', () => {
    main.focusedComponent = undefined;
  });
}

/** What stands in a component has keys of its own. */
function selectFocused(event: KeyboardEvent): void {
  const { key, target } = event;
  const element = event.currentTarget as HTMLElement;
  if (target !== element || (key !== 'Enter' && key !== ' ')) return;
  event.preventDefault();
  event.stopPropagation(); // it is no click on a link
  releaseaMovObjs(true);
  selMovingObject(getFT_Component(element.id), true);
}
