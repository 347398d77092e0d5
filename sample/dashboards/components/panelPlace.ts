import { Finished, html } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';

/** The client puts a panel where numbers say. So it also follows the size of the window. */
export function panelPlace(id: string, place: Box): Component {
  return { id: `${id}Place`, markup: () => panelStyle(id, place) };
}

export function panelStyle(id: string, place: Box): Finished {
  const style = styleOf(place).replaceAll(';', ' !important; ');
  return html`<style>${new Finished(`[id="${id}"] { ${style} !important }`)}</style>`;
}
