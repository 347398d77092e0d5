/** The Tab key goes through sections, bands and elements, and selects these; Enter or the menu key opens a menu. */
import { page, pageWith, type ReportPage } from '../../../page';
import { elementOf } from '../parts';

const RIGHT_BUTTON = 2;
const WITH_MENU = '.reportBand, h2';

export function serveKeyboard(place: HTMLElement): void {
  place.addEventListener('focusin', ({ target }) => {
    if (target instanceof HTMLElement && target.matches(':focus-visible') && elementOf(target)) select(target);
  });
  place.addEventListener('keydown', (event) => {
    const { key, target } = event;
    if (key !== 'Enter' || !(target instanceof HTMLElement) || !(elementOf(target) || target.matches(WITH_MENU)))
      return;
    event.preventDefault();
    openMenuOn(target);
  });
  document.addEventListener('contextmenu', openMenuOfSelected, true);
}

function select(element: HTMLElement): void {
  const selection = pageWith<ReportPage>(window, 'selMovingObject');
  if (page.oMovingObject?.divOrig === element) return;
  page.bCtrlPressed = false;
  selection?.releaseaMovObjs(true);
  selection?.selMovingObject(element.id);
}

/** Who has selected by mouse has the focus nowhere: the browser takes the menu key for the corner of the page. */
function openMenuOfSelected(event: MouseEvent): void {
  const selected = page.oMovingObject?.divOrig;
  const isByKeyboard = event.isTrusted && event.button !== RIGHT_BUTTON && document.activeElement === document.body;
  if (!selected || !isByKeyboard) return;
  event.preventDefault();
  event.stopPropagation();
  openMenuOn(selected);
}

function openMenuOn(element: HTMLElement): void {
  const { left, bottom } = element.getBoundingClientRect();
  const place = { clientX: Math.max(left, 0), clientY: Math.max(bottom, 0) };
  element.dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, cancelable: true, view: window, ...place }));
}
