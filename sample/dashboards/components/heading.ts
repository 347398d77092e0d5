import { translated } from '../../server/language';
import { call, html } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';

/** The name of a dashboard, with a link to another one. */
export function heading({ text, link, ...place }: Place & { text: string; link: Link }): Component {
  const open = call('Stage', `JOVREL_STAGE_${link.dashboard}.php`, 0).text;
  return {
    id: 'TXT1',
    markup: ({ language }) => html`
<div id="TXT1" style="${styleOf(place)};display:flex;gap:16px;align-items:baseline"><h1>${translated(text, language)}</h1>
 <span class="link" onclick="${open}">${translated(link.name, language)}</span></div>`,
  };
}

interface Link {
  dashboard: number;
  name: string;
}
