/** Selects a component by its id, and again after its size has changed. */
import { page } from '../../../../page';
import { elementOf, getFT_Component } from '../../../common/components/designedIds';
import { MovingObject } from '../selectionFrame/movingObject';
import { selectionKey } from '../selectionState';
import { frameAsMain, isSelectedBeside } from './pressing';
import { propertiesPanel, showProperties, showPropertiesOf } from './propertyPages';
import { releaseaMovObjs } from './releasing';
import { setSelMultEfect } from './secondaryLook';

/** Makes the component the main selection. What else is selected stays so. */
export function selMovingObject(component: string, showsProperties = false): void {
  const element = elementOf(component);
  if (!element) return;
  page.oMovingObject?.releaseMovingObject();
  frameAsMain(element);
  if (!showsProperties) return;
  page.bRightClick = false; // the last press may have been a right one, whose menu was closed
  element.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  showProperties(component);
}

/** What is chosen in a menu goes to the selection. A press has seen to that; a key or the button of a toolbar has not. */
export function selectForMenu(element: HTMLElement): void {
  if (page.oMovingObject?.divOrig === element || isSelectedBeside(element)) return;
  page.bRightClick = true; // the panel doesn't open over the menu
  releaseaMovObjs(true);
  selMovingObject(getFT_Component(element.id));
  showPropertiesOf(element, element);
}

/**
 * The frame fits the component again whose properties are open. Those of a column leave the selection alone, and so do
 * those that were open before the panel closed.
 */
export function selComponentUpdated(): void {
  if (page.oMovingObject?.move || page.oMovingObject?.resize) return; // the pointer holds it
  const panel = propertiesPanel();
  const { compID = '', sWDComp = '' } = (panel?.close && panel.fields) || {};
  if (compID && compID === sWDComp) selMovingObject(String(compID));
}

/** The page has loaded again, and the panel is still about several components. */
export function selectSeveralAgain(): void {
  const panel = propertiesPanel();
  const ids = (panel?.close && panel.selected) || '';
  const [main, ...others] = ids.split(',').flatMap((id) => elementOf(id) ?? []);
  if (!main || others.length === 0) return;
  page.aMovingObject = Object.fromEntries(others.map((element) => [selectionKey(element), new MovingObject(element)]));
  page.oMovingObject = new MovingObject(main);
  setSelMultEfect(true, false);
}
