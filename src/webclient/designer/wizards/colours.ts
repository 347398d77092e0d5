/** What people choose in the window for colours goes to the component that they have opened it for. */
import { StgParams } from '../channel/commands';

/** `context`: the component and what of it gets the colour, "100_2;COLOR1". */
export function OnChangeColor(colour: string | number, context: string): void {
  if (!colour) return;
  const [component = '', option = ''] = context.split(';');
  StgParams(component, option, String(colour).replace(/^#/, ''), 1);
}
