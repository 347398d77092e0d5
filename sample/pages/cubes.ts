/** The tree of cubes on a page of its own, and what brings its branches. */

import { customerGroup, dimensionWith, memberTerm, region, sales } from '../business/cube';
import { allPeriods } from '../business/periods';
import { ask } from '../business/query';
import { languageOf, translated } from '../server/language';
import { call, type Finished, globals, html, lines, script } from '../server/markup';
import type { PageRequest } from '../server/request';
import { cubeLists, phraseTable } from './catalogue';
import { branchForms, periodLists } from './cubeForms';
import { dialogPage } from './dialog';
import { cubeTreeLists } from './explorer';

/** The dimensions of the only hierarchy, from the top. */
const CUSTOMERS = [customerGroup, region];

/** The explorer beside an analysis names its nodes with texts, the other trees number them. */
const BESIDE_ANALYSIS = 'FillDimDataTree';

export function cubesPage(request: PageRequest): Finished {
  const language = languageOf(request);
  // Beside a dashboard, the page around belongs to another explorer.
  const start = request.query.has('beside') ? 'drawTrees(); window_onresize(); bLoading = true' : 'window_onload()';
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Cubes</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/explorer.js"></script>
<script>
${phraseTable(language)}
${cubeTreeLists(language)}
${periodLists()}
</script>
<style>body { max-width: 440px; height: 100vh; } .treeBody { width: 100% !important; }</style></head>
<body onload="${start}">
<div id="treeViewEXP"><script>bodyTreeCubes()</script></div>
${branchForms(0)}
</body></html>`;
}

export function hierarchyLists(): Record<string, unknown> {
  const { key } = sales;
  return {
    [`aHierarNames[${key}]`]: ['Customers'],
    [`aHParentKDims[${key}]`]: [CUSTOMERS[0]?.key],
    [`aHChildsKDims[${key}]`]: Object.fromEntries(
      CUSTOMERS.slice(1).map((next, index) => [CUSTOMERS[index]?.key, next.key]),
    ),
  };
}

/** The parts of a cube: the lists of the page that asks, and a call that shows them. */
export function cubeReply(request: PageRequest): Finished {
  const { form } = request;
  const language = languageOf(request);
  const { key, indicators } = sales;
  const lists = {
    ...cubeLists(),
    [`aIndKeys[${key}]`]: indicators.map((indicator) => indicator.key),
    [`aIndNames[${key}]`]: indicators.map(({ name }) => translated(name, language)),
    ...hierarchyLists(),
  };
  const ofParent = Object.fromEntries(Object.entries(lists).map(([name, value]) => [`parent.${name}`, value]));
  const isKnown = Number(form.get('nCubeUpd')) === key;
  return replyPage(isKnown ? [globals(ofParent), call('parent.FillCubeData', String(key), treeOf(form), '')] : []);
}

/** The members of a dimension that were sold within a filter, or those with a text in their names. */
export function membersReply(request: PageRequest): Finished {
  const { form } = request;
  const language = languageOf(request);
  const field = (name: string): string => (form.get(name) ?? '').replaceAll('_XWAM_', '&');
  const dimension = dimensionWith(Number(field('pDim')));
  const show = ['FillDimData', 'FillDimFilterData', BESIDE_ANALYSIS].find((name) => name === field('pFunctionTree'));
  if (!dimension || !show) return replyPage([]);

  const filter = [field('pFilter'), field('pNewFilter')].filter(Boolean).join(' AND ');
  const wanted = field('pLike').replace(/^%|%$/g, '').toLocaleLowerCase(language.locale);
  const members = ask({ dimensions: [dimension], filter, periods: [allPeriods] })
    .flatMap(({ members }) => members)
    .filter(({ name }) => name.toLocaleLowerCase(language.locale).includes(wanted));
  const keys = [dimension.fullName, ...members.map(({ key }) => memberTerm(dimension, key))].join('|KEYS|');
  const names = [translated(dimension.name, language), ...members.map(({ name }) => name)].join('|DESC|');
  const reply = [keys, names, filter, field('pLevel')].join('|REI|');
  const node = show === BESIDE_ANALYSIS ? field('pIdNode') : Number(field('pIdNode'));
  const followUp = field('p2FunctionTree') === 'Set_Checkeds' ? call('parent.Set_Checkeds') : undefined;
  return replyPage([call(`parent.${show}`, node, treeOf(form), reply), followUp]);
}

/** The window that asks for a text to find members by. */
export function memberSearchPage(request: PageRequest): Finished {
  const { form } = request;
  const label: string = languageOf(request).texts[711];
  const fields = html`<label><span>${label}</span><input id="text" autofocus></label>`;
  const answers = script`
function ask() { document.title = ${label}; }
function answer() {
  opener.FillDimLikeData(${Number(form.get('pIdNode'))}, ${treeOf(form)}, document.getElementById("text").value);
  window.close();
}`;
  return dialogPage(request, fields, answers.text);
}

function treeOf(form: URLSearchParams): number {
  return Number(form.get('pBitTreeId'));
}

function replyPage(calls: readonly (Finished | undefined)[]): Finished {
  return html`<!DOCTYPE html><meta charset="utf-8"><title>Reply</title><script>
${lines(calls)}
</script>`;
}
