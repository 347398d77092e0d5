import { translated } from '../../server/language';
import { html } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';

/** Says what people can do below it. */
export function hint(text: string, place: Place): Component {
  return {
    id: 'hint',
    markup: ({ language }) => html`
<div class="hint" style="${styleOf(place)}">${translated(text, language)}</div>`,
  };
}
