/** The page with the trees: dashboards, cubes, scorecards, analyses and reports. */
import { sales } from '../business/cube';
import { type Language, languageOf } from '../server/language';
import { type Finished, globals, html, lines } from '../server/markup';
import type { PageRequest } from '../server/request';
import { visitorOf } from '../server/visitor';
import { savedLists } from './analysesAndReports';
import { lookTemplateLists, operandLists } from './analysis/properties';
import { dashboardValues, phraseTable } from './catalogue';
import { copiesIn } from './copies';
import { branchForms, periodLists } from './cubeForms';
import { alarmLists } from './person';
import { designs } from './workspace';

/**
 * The order within the page matters. The head loads the scripts and sets the lists first, because
 * the calls in the body, such as `bodyTreeCubes()`, run while the browser is still reading the
 * page and write each tree where they stand. `InitTreeInfo` comes after the containers of the
 * trees and the branch forms, so that it can find them, and `window_onload` runs last, when
 * everything has loaded.
 */
export function explorerPage(request: PageRequest): Finished {
  const language = languageOf(request);
  // Functions declared here come after explorer.js and would replace any of the same name there.
  // `ap_showWaitMessage` shows an element for mode 3 and hides it for every other mode. All five
  // trees start hidden.
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>Explorer</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/explorer.js"></script>
<script>
${lines([phraseTable(language), settings(request), globals(dashboardValues(copiesIn(request), visitorOf(request))), cubeTreeLists(language), periodLists(), savedLists(request)])}
sLogginFrom = parent.sLogginFrom || "XYLAR"; // the phone app keeps this very page, too
function initVars() {}
function ap_showWaitMessage(id, mode) { document.getElementById(id).style.display = mode === 3 ? "block" : "none"; }
</script></head>
<body id="mybody" onload="window_onload()" onmousemove="getPos(event); set_cursor(event)" onmouseup="unsetPos(event)" ondragover="hDD_EAS_TB(0)" ondrop="hDD_EAS_TB(1)">
<input type="hidden" id="ckid" value="0"><div id="waitDiv" style="display:none">${language.texts[231]}</div>
<div id="objInfoUser"><span id="span_welcome"></span> <b>${visitorOf(request).name}</b></div>
<div id="treeView" style="width:229px;display:none"><script>bodyTreeStgs()</script></div>
<div id="treeViewEXP" style="display:none"><script>bodyTreeCubes()</script></div>
<div id="treeViewSCA" style="display:none"><script>bodyTreeScorecards()</script></div>
<div id="treeViewEAS" style="display:none"><script>bodyTreeEAS()</script></div>
<div id="treeViewARS" style="display:none"><script>bodyTreeARS()</script></div>
<div id="splitterBar" onmousedown="setPos(event)"></div>
${branchForms(1)}
<script>InitTreeInfo()</script>
</body></html>`;
}

/**
 * Only the visitor's key and whether they may design depend on the request; the other values are
 * the same for everybody.
 */
function settings(request: PageRequest): Finished {
  return globals({
    nUserKLogged: visitorOf(request).key,
    nTemplate: 0,
    nTempt: '',
    bWebDesigner: designs(request),
    bShowMenuConf: true,
    sPathFavImages: 'images/',
  });
}

/** The cube, and what else its tree offers for analyses. */
export function cubeTreeLists(language: Language): Finished {
  // The lists of cubes run in parallel: position 0 in each of them is the same cube, so another
  // cube needs an entry in every one. The lists spread in afterwards would win over an entry of
  // the same name.
  return globals({
    aCubeIds: [sales.key],
    aCubeTypes: [0],
    aCubeNames: [sales.name],
    aCubeNamesUser: [sales.name],
    aTCubes: {},
    ...alarmLists(language),
    ...operandLists(language),
    ...lookTemplateLists(language),
  });
}
