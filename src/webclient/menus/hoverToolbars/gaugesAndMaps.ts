/** The toolbars of gauges and maps: a button that opens their menu. */
import { page } from '../../../page';
import { type ActionWord, canRun } from './actions/dispatcher';
import { addButtons } from './buttons';
import { componentAt, getIDC, getPOS, placeOf, pointerIn } from './hovered';
import { makeDivTB, mayShowToolbars, removeChild_oDivTB } from './toolbar';

/** The upper left part that answers to the pointer, in pixels. Maps have buttons of their own at the edge. */
const CORNER = { width: 250, height: 60 };
const EDGE_OF_MAP = 20;

export function ShowTBGauge(event: MouseEvent): void {
  showToolbar(event, 'GaugeMenu_ShowWizard');
}

export function ShowTBMap(event: MouseEvent): void {
  showToolbar(event, 'MapMenu_ShowWizard', EDGE_OF_MAP);
}

function showToolbar(event: MouseEvent, click: ActionWord, edge = Number.NEGATIVE_INFINITY): void {
  if (!mayShowToolbars() || !canRun(click)) return;
  const { x, y } = pointerIn(event);
  if (x <= edge || x > CORNER.width || y > CORNER.height) {
    removeChild_oDivTB();
    return;
  }
  const component = componentAt(event);
  if (!component) return;
  getPOS(event.target as HTMLElement);
  const id = getIDC(component.id);
  if (!page.oDivTB || (page.LastMenuShowed && page.LastMenuShowed !== id)) {
    removeChild_oDivTB();
    document.body.append(makeDivTB());
    page.nSepTB = 0;
    page.LastMenuShowed = id;
    const pictures = ['toolbar_propiedadesgrafica_transparente.png', 'toolbar_propiedadesgrafica.png'] as const;
    addButtons([{ click, parameter: id, pictures, text: 'Wizard' }], { folder: page.bDesigner ? '' : '../../' });
  }
  const place = placeOf(component);
  const left = place.left + page.nMarginLeftTB + page.leftPos;
  const top = place.top + page.topPos;
  if (page.oDivTB) Object.assign(page.oDivTB.style, { left: `${left}px`, top: `${top}px` });
}
