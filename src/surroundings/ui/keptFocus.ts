import { create } from './create';

const CONTROLS = ':is(a[href], button, input, select, textarea, iframe, [tabindex="0"]):not(:disabled, .ui-edge)';

/** What has the focus, also in a page around this one: a button there may open a window here. */
export function focusedElement(): HTMLElement | null {
  let around: Window = window;
  while (!around.document.hasFocus() && around.frameElement) around = around.parent;
  const { document: focused } = around.document.hasFocus() ? around : window;
  return focused.activeElement as HTMLElement | null;
}

/** Leads the Tab key from the end of a dialog back to its beginning, also where pages stand around this one. */
export function keepFocusIn(dialog: HTMLElement): void {
  const edge = (find: (controls: HTMLElement[]) => HTMLElement | undefined) => {
    const element = create('span', 'ui-edge');
    element.tabIndex = 0;
    element.addEventListener('focus', () => find(Array.from(dialog.querySelectorAll<HTMLElement>(CONTROLS)))?.focus());
    return element;
  };
  dialog.prepend(edge((controls) => controls.at(-1)));
  dialog.append(edge((controls) => controls[0]));
}
