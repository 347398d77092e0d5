import { translated } from '../../server/language';
import { html } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';

interface Links extends Place {
  /** The keys of groups as the explorer has them, and their names. */
  groups: readonly (readonly [key: number, name: string])[];
}

const EVERY_GROUP = 32767;

/** Leads to the dashboards of groups, and copies the one that it stands on. */
export function links({ groups, ...place }: Links): Component {
  return {
    id: 'links',
    markup: ({ language }) => {
      const { 529: copy } = language.texts;
      const all = [...groups, [EVERY_GROUP, 'All dashboards'] as const];
      const buttons = all.map(
        ([key, name]) => html`
<button type="button" style="display:flex;align-items:center" onclick="ShowTreeScsMenu(${key}, event)">${translated(name, language)}<img src="../../images/downarrowtb.png" alt="" style="width:14px;margin:0 -4px 0 4px"></button>`,
      );
      return html`
<div class="choices" style="${styleOf(place)};flex-wrap:wrap">${buttons}
<button type="button" onclick="CopyDash()">${copy}</button></div>`;
    },
  };
}
