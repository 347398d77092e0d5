/**
 * The calls with which a reply changes the dashboard in place. Each names an element; what the dashboard lacks is left
 * out.
 */
import { page } from '../../../page';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import '../lifeCycle/thisStage';
import { isInPhoneApp } from '../../common/pageContext';
import { leaveToServer } from './paintedByServer';

/** The field is as if the page had come with it: nobody has typed this. */
export function UpdateValue(id: string, value: string): void {
  const field = fieldWithId(id);
  if (field instanceof HTMLInputElement) field.defaultValue = value;
  if (field) field.value = value;
}

/** With the flag a chart that is visible stays as it is drawn. */
export function UpdateHtml(id: string, markup: string, keepVisibleChart = false): void {
  const element = GetElementWithId(id) ?? chartElement(id);
  if (!element || (keepVisibleChart && element.id.includes('CHART') && isVisible(element))) return;
  element.innerHTML = markup;
  leaveToServer(element.id);
}

/** A chart that the server drew ("CHARTTD1") may have become one that this page draws ("DTD1_CHART"). */
function chartElement(id: string): HTMLElement | null {
  const [, table] = id.split('CHART');
  return table === undefined ? null : GetElementWithId(`D${table}_CHART`);
}

export function UpdateOuterHtml(id: string, markup: string): void {
  const element = GetElementWithId(id);
  if (!element) return;
  element.outerHTML = markup;
  leaveToServer(id);
}

/** Takes the reply's own element over; the app can't move elements between its frames. */
export function UpdateOuterHtmlJQuery(id: string, replacement: Element, markup: string): void {
  const isApp = isInPhoneApp() || page.sLogginFromForApp === 'appDashboards';
  const element = GetElementWithId(id);
  if (isApp) UpdateOuterHtml(id, markup);
  else if (element) {
    element.replaceWith(replacement);
    leaveToServer(id);
  }
}

export function UpdateTitle(id: string, text: string): void {
  const element = GetElementWithId(id);
  if (element) element.title = text;
}

export function UpdateAttribute(id: string, name: string, value: string): void {
  GetElementWithId(id)?.setAttribute(name, value);
}

/** Size, scrolling and padding of the block that holds a table. */
export function UpdateW_Div(
  id: string,
  width: string,
  height: string,
  overflowX: string,
  overflowY: string,
  paddingBottom: string,
): void {
  const element = GetElementWithId(id);
  if (element) Object.assign(element.style, { width, height, overflowX, overflowY, paddingBottom });
}

/** Replaces the rules of a style element. */
export function UpdateCSSText(id: string, rules: string): void {
  const element = GetElementWithId(id);
  if (element) element.textContent = rules;
}

export function ShowHide(id: string): void {
  const element = GetElementWithId(id);
  if (element) element.style.visibility = isVisible(element) ? 'hidden' : 'visible';
}

function isVisible({ style }: HTMLElement): boolean {
  return style.visibility !== 'hidden';
}
