import { type Dimension, memberTerm, sales } from '../../business/cube';
import { allPeriods } from '../../business/periods';
import { ask } from '../../business/query';
import { translated } from '../../server/language';
import { html, script } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import { choiceIn, type View } from '../view';
import { panelStyle } from './panelPlace';

/** In pixels. Above the panel is room for its search. */
const HEAD = 28;
const CHOSEN = '#2563eb';
const BACKGROUND = '#f9fafb';
const TEXT = '#1d2939';

interface Description extends Box {
  number: number;
  dimensions: readonly Dimension[];
}

/** A filter on several dimensions: each lists the members that are sold with what is ticked in the others. */
export function memberPanel({ number, dimensions, ...place }: Description): Component {
  const { top, height, left, width } = place;
  const id = `DIM${number}`;
  const parameter = `paramDim_${sales.key}_${dimensions.map(({ key }) => key).join()}`;
  const panel = `SH${parameter}`;
  const rows = ask({ dimensions, filter: '', periods: [allPeriods] });
  return {
    id,
    filters: id,
    declare: (view) => {
      const { language } = view;
      const lists = dimensions.map((dimension, place) => {
        const entries = dimension.members.map(({ key, name }) => {
          const sold = rows.flatMap(({ members }, row) => (members[place]?.key === key ? [row] : []));
          return { term: `_${memberTerm(dimension, key)}_`, name, sold };
        });
        const Name = Object.fromEntries(entries.map(({ term, name }) => [term, name]));
        const Data = Object.fromEntries(entries.map(({ term, sold }) => [term, sold]));
        return [translated(dimension.name, language), { Name, Data }];
      });
      const settings = {
        0: sales.key,
        1: dimensions.map(({ key }) => key).join(),
        2: [top, height, left, width].join(),
        3: chosenIn(view, dimensions),
        4: rows.length,
        6: CHOSEN,
        7: number,
        8: BACKGROUND,
        9: TEXT,
        11: 13,
        13: 1,
      };
      return script`aMetaFilters[${panel}] = Object.assign([], ${settings});
aDimColDataTableFilter[${panel}] = ${Object.fromEntries(lists)};`;
    },
    markup: ({ language }) => html`
<i id="${id}_multiple" hidden>${panel}</i>${panelStyle(panel, place)}
<b class="panelHead" style="${styleOf({ left, top: top - HEAD, width, height: HEAD })}">${dimensions.map(({ name }) => translated(name, language)).join(' · ')}</b>`,
    inputs: (view) => ({ [parameter]: chosenIn(view, dimensions), [`Desc${parameter}`]: '' }),
  };
}

/** A term for each dimension. */
function chosenIn(view: View, dimensions: readonly Dimension[]): string {
  return dimensions.map((dimension) => choiceIn(view, dimension).filter || 'XWSREMOVE').join('_XWSep_');
}
