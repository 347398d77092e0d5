/** The period's name, which opens a menu, between a step back and a step forward. */
import { pageWith, type StagePage } from '../../../page';
import { readCalls } from '../../common/actions/callText';
import type { cParamDate } from './periodControl';

type Click = HTMLElement['onclick'];

/** What the server gave the buttons to do while the dashboard shows the period that it was made for. */
const ownClicks = new WeakMap<HTMLElement, { click: Click; ariaDisabled: string | null }>();

/** Lets the elements act from the step where the control is now. */
export function aimButtons(control: cParamDate): void {
  aimStep(control, '_LB', -1);
  aimStep(control, '_RB', 1);
  const label = control.element('_LBL');
  const date = control._getDateKeyActual();
  if (label && date) label.onclick = menuAt(date, label) ?? label.onclick;
}

function aimStep(control: cParamDate, part: '_LB' | '_RB', distance: number): void {
  const button = control.element(part);
  if (!button) return;
  const own = ownClicks.get(button) ?? { click: button.onclick, ariaDisabled: button.ariaDisabled };
  ownClicks.set(button, own);
  const target = control.aMoves[(control.step()?.nMove ?? 0) + distance];
  const goThere: Click = () => {
    if (target) pageWith<StagePage>(window, 'SetDataDate')?.SetDataDate(target.datekey, control.sId);
  };
  const nowhere = { click: null, ariaDisabled: 'true' };
  const { click, ariaDisabled } = target ? { click: goThere, ariaDisabled: null } : control.isAtStart() ? own : nowhere;
  button.onclick = click;
  button.ariaDisabled = ariaDisabled;
}

/** The server's own call of the menu, with another date. */
function menuAt(date: string, label: HTMLElement): Click | undefined {
  const text = label.getAttribute('onclick');
  const [menu] = text ? readCalls(text) : [];
  if (menu?.name !== 'DFMenu') return undefined;
  return (event) => {
    const [, , ...others] = menu.values.map((value) => value({ event, element: label }));
    const stage = pageWith<StagePage>(window, 'DFMenu');
    if (stage) Reflect.apply(stage.DFMenu, window, [event, date, ...others]);
  };
}
