import { html } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';

/** Says what the master filter holds. The client writes it, with a button to take back each choice. */
export function chosenMembers(place: Place & { width: number }): Component {
  return {
    id: 'chosenMembers',
    markup: () =>
      html`<table class="chosen" style="${styleOf(place)}"><tr><td sattMFILTERAUT="1">...</td></tr></table>`,
  };
}
