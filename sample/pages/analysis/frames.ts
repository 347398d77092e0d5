/** The page of frames around an analysis: the toolbar, the analysis itself, and a frame for what is saved. */
import { sales } from '../../business/cube';
import { languageOf, translated } from '../../server/language';
import { type Finished, globals, html, lines, script } from '../../server/markup';
import type { Answer, PageRequest } from '../../server/request';
import { savedLists } from '../analysesAndReports';
import { templateLists } from '../analysisTemplates/saved';
import { phraseTable } from '../catalogue';
import { periodLists } from '../cubeForms';
import { indicators, personValues } from '../person';
import { settingsIn } from '../settings';
import { hiddenInputs } from '../stage';
import { asksForFile, exportedAnalysis } from './exported';
import { ON_DEVICE } from './onDevice';
import { operandLists } from './properties';
import { savedAnalysis } from './saved';
import { askedKey } from './saving';
import { SINGLE_PAGE } from './singlePage';

/**
 * A request for a file is answered at once, without frames. Otherwise a saved analysis goes before
 * what was posted: its definition is then the only one of the four posted fields that is passed
 * on, and the other three are left out.
 */
export function analysisFramesPage(request: PageRequest): Answer {
  if (asksForFile(request)) return exportedAnalysis(request); // from a table of a dashboard
  const saved = savedAnalysis(request);
  // Fields that weren't posted become empty texts, so the form in the frames has all four of them.
  const asked = ['EASMD', 'EASOption', 'EASNewValue', 'EASColors'].map((name) => [name, request.form.get(name) ?? '']);
  const isOnDevice = request.query.get('onDevice') === '1';
  const isSinglePage = saved?.layout === SINGLE_PAGE;
  const opened = saved ? { EASMD: saved.definition } : Object.fromEntries(asked);
  // The data on the device decides the layout even where a saved analysis has one. A single page
  // sets showsTree to 1 whatever the person's settings say, though it gets no tree frame.
  return framesPage(request, {
    address: 'eas.php',
    name: saved?.name ?? '',
    fields: { ...opened, layout: isOnDevice ? ON_DEVICE : (saved?.layout ?? ''), openKey: `${askedKey(request)}` },
    isOnDevice,
    showsTree: isSinglePage ? 1 : (settingsIn(request).bInitTree ?? 0),
    hasTree: !isSinglePage, // a single page has its own explorer
  });
}

/** What stands in the middle of the frames. */
interface Framed {
  /** Its page, and what that is asked with. */
  address: 'eas.php' | 'report.php';
  /**
   * They become hidden inputs of ScenForm. framesPage sets sNameFav, sSessionId and ckid itself,
   * and its values win over fields of the same names.
   */
  fields: Readonly<Record<string, string>>;
  /** How the explorer calls it, if it is saved. */
  name: string;
  /** Beside it stands the tree of the cube. */
  hasTree: boolean;
  /**
   * Reaches the client as bInitTree. It is apart from hasTree, which decides whether there is a
   * frame for the tree at all.
   */
  showsTree: string | number;
  isOnDevice?: boolean;
}

/**
 * Shared by analyses and reports, and the address tells which: for report.php there is no
 * frameeastoolbar, and bAsReport is 1 both in the script and in the form for the tree. The frames
 * have no addresses of their own in the markup; the body's onload hands the address to Start.
 */
export function framesPage(request: PageRequest, framed: Framed): Finished {
  const { address, name, hasTree, showsTree } = framed;
  const language = languageOf(request);
  const bAsReport = address === 'report.php' ? 1 : 0;
  // Globals that the scripts of the frames read. bInStage of a report is an expression for the
  // browser, as the server can't know whether the page stands in a frame: there it gives 1, and in
  // a window of its own 0. For an analysis it is plainly 0.
  const settings = globals({
    sLogginFrom: 'XYLAR',
    jsDir: '',
    bNewTB: true,
    bAsReport,
    bInitTree: showsTree,
    bMultipleWindows: settingsIn(request).bMultipleWindows ?? 0,
    bInStage: bAsReport ? script`Number(self !== top)` : 0, // dashboards show reports in frames
    sNameFav: name,
    bUploadData: framed.isOnDevice ?? false,
    currentChangeDimInd: [],
    ghBexlorSite: '',
    ...operandLists(language),
  });
  // The order counts: what is spread first is overwritten by the names that follow.
  const fields = { ...framed.fields, sNameFav: name, sSessionId: '', ckid: '0' };
  // The top of 50px for the body and tree frames equals the height of #bars, so both have to
  // change together. Start and window_onresize run in the page itself, and the tree begins
  // invisible with no width.
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${translated(sales.name, language)}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/analysisFrames.js"></script>
<script>${lines([phraseTable(language), personValues(language), indicators(language), settings, periodLists(), savedLists(request), templateLists(request)])}</script>
<style>
body { height: 100dvh; overflow: hidden; }
iframe { border: 0; }
iframe:not([hidden]) { display: block; }
#bars { height: 50px; overflow: hidden; }
#framebody, #frametree { position: absolute; top: 50px; }
</style></head>
<body id="mybody" onload="Start('${address}'); if (bInStage) hideToolbar()" onresize="window_onresize()">
<div id="bars"><iframe id="frametoolbar" name="frametoolbar" title="${language.texts[101]}" height="50"></iframe>
${bAsReport ? undefined : html`<iframe id="frameeastoolbar" name="frameeastoolbar" title="${language.texts[157]}" height="50"></iframe>`}</div>
${hasTree ? html`<iframe id="frametree" name="frametree" title="${language.texts[102]}" style="visibility: hidden; width: 0"></iframe>` : undefined}
<iframe id="framebody" name="framebody" title="${sales.name}"></iframe>
<iframe id="frameUpdate" name="frameUpdate" hidden></iframe>
<form id="ScenForm" method="post">${hiddenInputs(fields)}</form>
<form id="treeForm" method="post" action="eastree.php">${hiddenInputs({ Cube: `${sales.key}`, bAsReport: `${bAsReport}` })}</form>
<form id="newEASform" method="post"><input type="hidden" id="EASMD2" name="EASMD"></form>
</body></html>`;
}
