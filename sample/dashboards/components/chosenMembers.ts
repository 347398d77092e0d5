import { translated } from '../../server/language';
import { html } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';

/** Says what the master filter holds. The client writes it, with a button to take back each choice. */
export function chosenMembers(place: Place & { width: number }): Component {
  return {
    id: 'chosenMembers',
    markup: ({ language }) => {
      const hint = translated('Choose a row to see only what belongs to it', language);
      return html`<table class="chosen" style="${styleOf(place)}"><tr><td sattMFILTERAUT="1" data-hint="${hint}">...</td></tr></table>`;
    },
  };
}
