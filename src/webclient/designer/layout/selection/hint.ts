/** Points at a component without selecting it: commands leave it alone. */
import { page, type StagePage } from '../../../../page';
import { FT_ANF, FT_PHYS_TABLE } from '../../../common/components/componentTypes';
import { elementOf, getID_Component } from '../../../common/components/designedIds';
import { MovingObject } from '../selectionFrame/movingObject';
import { selectionKey } from '../selectionState';
import { releaseaMovObjs } from './releasing';
import { setSelMultEfect } from './secondaryLook';

const FILL = '#f9dfa0';
const BORDER = '#f1c941';

export function selComponentHint(component: string): void {
  const isTable = component.includes(`${FT_ANF}_`) || component.includes(`${FT_PHYS_TABLE}_`);
  const element = document.getElementById(isTable ? component : getID_Component(component)) ?? elementOf(component);
  if (!element) return;
  releaseaMovObjs(true);
  const designer = window as unknown as StagePage;
  const { oComponentMenuSet: menuTarget = null } = designer;
  const { oMovingObject: main, oDivOrigValid, sDisabledColor, sColorBorderDisabled } = page;
  const hint = new MovingObject(element);
  hint.compHint = true;
  page.aMovingObject[selectionKey(element)] = hint;
  designer.oComponentMenuSet = menuTarget;
  page.oDivOrigValid = oDivOrigValid;
  if (main?.divOrig) raiseAbove(main.divOrig, element);
  if (main?.divBack && hint.divBack) raiseAbove(main.divBack, hint.divBack);

  Object.assign(page, { sDisabledColor: FILL, sColorBorderDisabled: BORDER });
  setSelMultEfect(true);
  Object.assign(page, { sDisabledColor, sColorBorderDisabled });
}

function raiseAbove({ style }: HTMLElement, other: HTMLElement): void {
  style.zIndex = String(Number(other.style.zIndex) + 1);
}
