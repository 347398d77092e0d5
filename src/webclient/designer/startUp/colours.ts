import { StgParams } from '../channel/commands';

/** Takes the answer of the colour dialog. `context`: the component and what of it gets the colour, "100_2;COLOR1". */
export function OnChangeColor(colour: string | number, context: string): void {
  if (colour === '') return;
  const [component = '', option = ''] = context.split(';');
  StgParams(component, option, String(colour).replace(/^#/, ''), 1);
}
