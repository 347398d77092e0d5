/** The tree beside an analysis. */
import { sales } from '../../business/cube';
import { languageOf, translated } from '../../server/language';
import { type Finished, globals, html, lines } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { cubeCatalogue, phraseTable } from '../catalogue';
import { memberForm, periodLists } from '../cubeForms';
import { hierarchyLists } from '../cubes';

/**
 * A name must match an indicator of the cube to the letter: one without a match drops out of its
 * group without an error. Within a group the order is that of sales.indicators, not the one
 * written here.
 */
const GROUPS = {
  Sales: ['Amount', 'Units'],
  Planning: ['Cost', 'Target'],
};

export function sideTreePage(request: PageRequest): Finished {
  const language = languageOf(request);
  const groups = Object.entries(GROUPS).map(([group, names]) => {
    const indicators = sales.indicators.filter(({ name }) => names.includes(name));
    // Keys and names come from the same filtered list, so the two run parallel: the second key
    // belongs to the second name. Just the shown names are translated; the match before uses the
    // untranslated ones.
    return {
      group,
      keys: indicators.map(({ key }) => key),
      names: indicators.map(({ name }) => translated(name, language)),
    };
  });
  // These must be globals by the time the body is parsed, because bodyTree() runs there, inside
  // the treeView element. The script in the head sees to that. Both objects are keyed by group
  // name, so aGpoNams has to hold the same names.
  const lists = globals({
    Cube: sales.key,
    aDKeys: sales.dimensions.map(({ key }) => key),
    aGpoNams: groups.map(({ group }) => group),
    aGpoIndK: Object.fromEntries(groups.map(({ group, keys }) => [group, keys])),
    aGpoIndN: Object.fromEntries(groups.map(({ group, names }) => [group, names])),
    ...hierarchyLists(),
  });
  // Each entry becomes a hidden input of ScenForm and is posted with it.
  const fields = { Cube: sales.key, bAsReport: 0 };
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>${language.texts[102]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/analysisTree.js"></script>
<script>${lines([phraseTable(language), cubeCatalogue(), lists, periodLists()])}</script>
<style>body { height: 100dvh; overflow: hidden; }</style></head>
<body id="mybody" onload="window_onload()" onresize="window_onresize()" onmousemove="getPos(event)" onmouseup="unsetPos(event)" ondragover="hDD_EAS_TB(0)" ondrop="hDD_EAS_TB(1)">
<div id="treeView"><script>bodyTree()</script></div>
<div id="splitterBar" onmousedown="setPos(event)"></div>
<form id="ScenForm" method="post" action="eastree.php">${Object.entries(fields).map(
    ([name, value]) => html`<input type="hidden" name="${name}" value="${value}">`,
  )}</form>
${memberForm()}
<iframe name="branches" hidden></iframe>
</body></html>`;
}
