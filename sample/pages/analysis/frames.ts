/** The page of frames around an analysis: the toolbar, the analysis itself, and a frame for what is saved. */
import { sales } from '../../business/cube';
import { languageOf } from '../../server/language';
import { globals, html, lines } from '../../server/markup';
import type { Answer, PageRequest } from '../../server/request';
import { templateLists } from '../analysisTemplates/saved';
import { phraseTable } from '../catalogue';
import { periodLists } from '../cubeForms';
import { alarmLists } from '../explorer';
import { analysisLists } from '../library';
import { indicators, personValues } from '../person';
import { settingsIn } from '../settings';
import { asksForFile, exportedAnalysis } from './exported';
import { operandLists } from './properties';
import { savedAnalysis } from './saved';

export function analysisFramesPage(request: PageRequest): Answer {
  if (asksForFile(request)) return exportedAnalysis(request); // from a table of a dashboard
  const language = languageOf(request);
  const saved = savedAnalysis(request);
  const settings = globals({
    sLogginFrom: 'XYLAR',
    jsDir: '',
    bNewTB: true,
    bAsReport: 0,
    bInitTree: saved?.layout ? 1 : (settingsIn(request).bInitTree ?? 0),
    bInStage: 0,
    sNameFav: saved?.name ?? '',
    bUploadData: false,
    currentChangeDimInd: [],
    ...alarmLists(),
    ghBexlorSite: '',
    ...operandLists(),
  });
  const asked = ['EASMD', 'EASOption', 'EASNewValue', 'EASColors'].map((name) => [name, request.form.get(name) ?? '']);
  const opened = saved ? [['EASMD', saved.definition]] : asked;
  const fields = [
    ...opened,
    ['sNameFav', saved?.name ?? ''],
    ['layout', saved?.layout ?? ''],
    ['sSessionId', ''],
    ['ckid', '0'],
  ];
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${sales.name}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/analysisFrames.js"></script>
<script>${lines([phraseTable(language), personValues(language), indicators(), settings, periodLists(), analysisLists(request), templateLists(request)])}</script>
<style>
body { height: 100dvh; overflow: hidden; }
iframe { border: 0; }
iframe:not([hidden]) { display: block; }
#bars { height: 50px; overflow: hidden; }
#framebody, #frametree { position: absolute; top: 50px; }
</style></head>
<body id="mybody" onload="Start('eas.php')" onresize="window_onresize()">
<div id="bars"><iframe id="frametoolbar" name="frametoolbar" title="${language.texts[101]}" height="50"></iframe>
<iframe id="frameeastoolbar" name="frameeastoolbar" title="${language.texts[157]}" height="50"></iframe></div>
${saved?.layout ? undefined : html`<iframe id="frametree" name="frametree" title="${language.texts[102]}" style="visibility: hidden; width: 0"></iframe>`}
<iframe id="framebody" name="framebody" title="${sales.name}"></iframe>
<iframe id="frameUpdate" name="frameUpdate" hidden></iframe>
<form id="ScenForm" method="post">${fields.map(([name = '', value = '']) => html`<input type="hidden" id="${name}" name="${name}" value="${value}">`)}</form>
<form id="treeForm" method="post" action="eastree.php">${[
    ['Cube', sales.key],
    ['bAsReport', 0],
  ].map(([name = '', value = '']) => html`<input type="hidden" id="${name}" name="${name}" value="${value}">`)}</form>
<form id="newEASform" method="post"><input type="hidden" id="EASMD2" name="EASMD"></form>
</body></html>`;
}
