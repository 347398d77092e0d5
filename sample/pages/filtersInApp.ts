/** The page on which people in the phone app choose the filters of a dashboard: its dimensions, then their members. */
import { type Dimension, dimensionWith, memberTerm, sales } from '../business/cube';
import { type Language, languageOf, translated } from '../server/language';
import { type Finished, globals, html } from '../server/markup';
import type { PageRequest } from '../server/request';

/** The dashboard's summary: its dimensions, each perhaps with the id of its filter, the period, a level, and what holds. */
const SUMMARY = /^\|GDIMS:([^|]*)\|[^|]*\|[^|]*\|(.*)$/s;

/**
 * `filters` is the backbone of the page: the rows, the sections with members and the global
 * `elements` are all made from it in the same order. The script joins them by position alone, so
 * leaving an entry out of one of them would attach the wrong members to a dimension.
 */
export function filtersInAppPage(request: PageRequest): Finished {
  const language = languageOf(request);
  // For '|GDIMS:0_3_f1,0_5|202403|1|rest' the list is '0_3_f1,0_5' and the filter 'rest', which
  // may hold further bars and line breaks. A text of another form gives two empty texts.
  const [, listed = '', filter = ''] = SUMMARY.exec(request.query.get('params') ?? '') ?? [];
  // The second piece of an entry is the dimension's key and the third the id of its filter:
  // '0_3_f1' gives 3 and 'f1', while '0_5' has no id. For a dimension that isn't found the empty
  // array makes `flatMap` drop the entry.
  const filters = listed.split(',').flatMap((entry) => {
    const [, key, id] = entry.split('_');
    const dimension = dimensionWith(Number(key));
    return dimension ? { id, dimension } : [];
  });
  // Without a match this is -1. The script then finds no list at that place and opens the
  // dimensions instead. A missing parameter is null, which differs from the undefined id of an
  // entry without a filter.
  const first = filters.findIndex(({ id }) => id === request.query.get('defauldimid'));
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${language.texts[108]}</title>
<link rel="stylesheet" href="css/client.css">
<style>
body { background: var(--surface); }
section { max-width: 600px; margin: 0 auto; padding: 16px; }
h1 { display: flex; align-items: center; gap: 8px; min-height: 44px; font-size: 20px; }
h1 button { width: 44px; padding: 0; border: 0; background: none; font-size: 24px; }
ul { margin: 0; padding: 0; border-radius: 10px; background: var(--ground); box-shadow: var(--shadow-low); list-style: none; overflow: hidden; }
li + li { border-top: 1px solid var(--line-soft); }
li > * { display: flex; align-items: center; gap: 12px; box-sizing: border-box; width: 100%; min-height: 48px; padding: 8px 16px; border: 0; border-radius: 0; text-align: left; }
li small { flex: 1; overflow: hidden; color: var(--text-soft); font-size: inherit; text-align: right; text-overflow: ellipsis; white-space: nowrap; }
[type=checkbox] { width: 20px; height: 20px; margin: 0; }
[type=search] { width: 100%; height: 44px; margin-bottom: 12px; }
</style></head>
<body><section id="dimensions"><h1>${language.texts[108]}</h1><ul>
${filters.map(({ dimension }) => html`<li><button>${translated(dimension.name, language)}<small></small><span aria-hidden="true">›</span></button></li>`)}
</ul></section>
${filters.map(({ dimension }) => memberList(dimension, filter, language))}
<script>
${globals({ elements: filters.map(({ dimension }) => elementOf(dimension, filter)), first, all: language.texts[333] })}
${SCRIPT}
</script></body></html>`;
}

/** What the app reads when the filters are applied. */
function elementOf(dimension: Dimension, filter: string) {
  // A member counts as chosen when its term occurs anywhere in the filter's text. The empty text
  // for the others is falsy, so the script can use `checked` as a condition.
  const data = dimension.members.map(({ key, name }) => {
    const term = memberTerm(dimension, key);
    return { checked: filter.includes(term) ? 'checked' : '', key: term, value: name };
  });
  return { cube: sales.key, dim: String(dimension.key), data, filterkey: '', filterdesc: '' };
}

/**
 * Goes through the members in the same order as `elementOf` and with the same test, because the
 * script takes the position of a checkbox as the index into `data`. Both therefore agree when the
 * page opens.
 */
function memberList(dimension: Dimension, filter: string, language: Language): Finished {
  const members = dimension.members.map(({ key, name }) => {
    const box = filter.includes(memberTerm(dimension, key))
      ? html`<input type="checkbox" checked>`
      : html`<input type="checkbox">`;
    return html`<li><label>${box}${name}</label></li>`;
  });
  return html`
<section class="members" hidden><h1><button aria-label="${language.texts[174]}">‹</button>${translated(dimension.name, language)}</h1>
<input type="search" aria-label="${language.texts[233]}" placeholder="${language.texts[233]}" autocomplete="off"><ul>
${members}
</ul></section>`;
}

/**
 * Needs `elements`, `first` and `all` set before it, and the sections already in the page.
 * `show()` without a list hides every list and brings the dimensions back. Searching only hides
 * rows, so positions and choices stay as they are; it ignores case and accents, so 'malaga' finds
 * 'Málaga'. The doubled backslash becomes a single one in the page, where a single one here would
 * vanish. Each change is written into `elements` at once, and `describe` then lists the chosen
 * names, or the text for all when there are none.
 */
const SCRIPT = html`
const lists = [...document.querySelectorAll(".members")];
const rows = [...document.querySelectorAll("#dimensions button")];

function show(list) {
  document.getElementById("dimensions").hidden = Boolean(list);
  for (const each of lists) each.hidden = each !== list;
  scrollTo(0, 0);
}

function describe(at) {
  const chosen = elements[at].data.filter(({ checked }) => checked).map(({ value }) => value);
  rows[at].querySelector("small").textContent = chosen.join(", ") || all;
}

lists.forEach((list, at) => {
  rows[at].onclick = () => show(list);
  list.querySelector("button").onclick = () => show();
  const rowsOfList = [...list.querySelectorAll("li")];
  const plain = (text) => text.normalize("NFD").replace(/\\p{M}/gu, "").toLowerCase();
  list.querySelector("[type=search]").oninput = ({ target }) => {
    for (const row of rowsOfList) row.hidden = !plain(row.textContent).includes(plain(target.value));
  };
  list.querySelectorAll("[type=checkbox]").forEach((box, member) => {
    box.onchange = () => {
      elements[at].data[member].checked = box.checked ? "checked" : "";
      describe(at);
    };
  });
  describe(at);
});
nav = { popToRoot: () => show() };
show(lists[first]);
`;
