/** What a press in the layout is about. */
import { getObjectHaveGoParent, goToParentObject } from '../../../common/components/componentElement';
import { FT_SPINPERIODO } from '../../../common/components/componentTypes';
import { isDashboardLayout } from '../mode';

/** Pictures that stand for the element around them: server-made charts, and what a report shows. */
const PICTURES = /^(?:CHART_CELLP|CHART_TD|(?:Graph|Image|Gauge|Line|PGBar)$)/;
/** Pictures with a click of their own, in operands and dimension filters. */
const BUTTONS = /^(?:OPE|OPD|DFI|DFC|DFR_)/;
const CLICKABLE = new Set(['TH', 'TD', 'SPAN']);

/** The component that was pressed, or the element of a report; none where the press selects nothing. */
export function pressedComponent(target: Element): HTMLElement | null {
  if (isPicture(target) && PICTURES.test(target.id)) return target.parentElement;
  if (scrollsItself(target)) return null;
  return goToParentObject(getObjectHaveGoParent(target)) as HTMLElement | null;
}

/** Whether what was pressed gets the press too. */
export function isPassedThrough(target: Element, isRightPress: boolean): boolean {
  if (isDashboardLayout() && CLICKABLE.has(target.tagName) && hasClick(target)) return true;
  if (isRightPress && navigator.userAgent.includes('Mac OS')) return true;
  return isPicture(target) && BUTTONS.test(target.id);
}

export function isColumnHead(target: Element): boolean {
  return target.tagName === 'TH' && hasClick(target);
}

function isPicture(target: Element): boolean {
  return target.tagName === 'IMG';
}

function hasClick(target: Element): boolean {
  return target.hasAttribute('data-onclick') || typeof (target as HTMLElement).onclick === 'function';
}

/** On a dashboard the parts of period controls, and what has no id, select their component all the same. */
function scrollsItself(target: Element): boolean {
  if (!target.hasAttribute('attScroll')) return false;
  return !isDashboardLayout() || (target.id !== '' && !target.id.startsWith(`${FT_SPINPERIODO}_`));
}
