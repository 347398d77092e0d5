/** The page that holds the tree of dashboards and the open one. Each dashboard copies the person's values from it. */
import { languageOf, translated } from '../server/language';
import { type Finished, globals, html, lines, script } from '../server/markup';
import { type Answer, neverKept, type PageRequest, pageReply } from '../server/request';
import { visitorOf } from '../server/visitor';
import { savedLists } from './analysesAndReports';
import { templateLists } from './analysisTemplates/saved';
import { dashboardValues, phraseTable, repository, stageOnDevice } from './catalogue';
import { copiesIn } from './copies';
import { favouriteLists } from './favourites';
import { indicators, personValues } from './person';
import { screenWidth } from './phoneBrowser';
import { settingsIn } from './settings';
import { chosenStart, startingDashboard } from './startingDashboard';
import { designs, wayToDesigner, workspacePage } from './workspace';

/** Where the page runs, as the client names it, and the file in which it finds a dashboard there. */
interface Place {
  sLogginFrom: 'XYLAR' | 'appDashboards';
  fileOf(stage: number): string;
}

export function mainPage(request: PageRequest): Answer {
  if (designs(request)) return pageReply(workspacePage(request), neverKept);
  return wholePage(request, { sLogginFrom: 'XYLAR', fileOf: (stage) => `JOVREL_STAGE_${stage}.php` });
}

/** The copy that the phone app keeps. */
export function mainPageOnDevice(request: PageRequest): Finished {
  return wholePage(request, {
    sLogginFrom: 'appDashboards',
    fileOf: (stage) => stageOnDevice(stage, visitorOf(request)),
  });
}

function wholePage(request: PageRequest, { sLogginFrom, fileOf }: Place): Finished {
  const language = languageOf(request);
  const visitor = visitorOf(request);
  const start = chosenStart(request);
  const [name, explorer] = ['Web client', 'Explorer'].map((words) => translated(words, language));
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8">${screenWidth(request)}<title>${name}</title>
<link rel="stylesheet" href="css/client.css">${design}
<script src="js/${language.code}.js"></script>
<script src="js/main.js"></script>${sLogginFrom === 'XYLAR' ? html`<link rel="prefetch" href="js/stage.js">` : undefined}
<script>
${lines([phraseTable(language), globals({ sLogginFrom, StageDefault: start, StageDefaultWeb: start }), personValues(language, visitor), globals(settingsIn(request)), savedLists(request), templateLists(request), favouriteLists(request), globals(dashboardValues(copiesIn(request), visitor)), indicators(language)])}
</script></head>
<body class="${sLogginFrom}">
<header><img id="menucollapse" src="images/menubars2.png" alt="${explorer}" onclick="showHideTree(true)"><span id="logoXylar">${name}</span>${wayToDesigner(language, false)}<button id="settings" title="${language.texts[440]}" onclick="MainMenu2(event, 3)"><img src="images/mm_configuracion.png" alt="${language.texts[440]}"></button><button id="mainMenu" title="${visitor.name}" onclick="frames.mainFrame.ShowEscMenu?.(event)">${visitor.name}<img src="images/downarrowtb.png" alt=""></button></header>
<main id="mainLayout"></main>
<iframe id="treeFrame" name="treeFrame" title="${explorer}" style="visibility:hidden;width:0"></iframe>
<div id="stageFrames"><iframe id="mainFrame" name="mainFrame" title="${language.texts.Stage}"></iframe><iframe id="easFrame" name="easFrame" title="${language.texts.analisis}" style="display:none;visibility:hidden"></iframe></div>
<iframe id="frameUsageStat" name="frameUsageStat" hidden></iframe>
<script>
${layout(`${repository}/${fileOf(startingDashboard(request))}`)}
</script>
</body></html>`;
}

const design = html`<style>
body { display: flex; flex-direction: column; height: 100vh; height: 100dvh }
header { position: relative; z-index: 1; display: flex; flex: none; align-items: center; justify-content: space-between; height: 60px; margin-bottom: -1px; padding-right: 16px; border-bottom: 1px solid var(--line-soft); color: var(--text-soft) }
/* Both stay where they are when the explorer opens. */
#menucollapse { position: absolute; left: 0 !important; top: 8px !important; width: 24px !important; height: 24px !important; padding: 10px; cursor: pointer }
#logoXylar { margin-left: 45px !important; color: var(--text); font-size: var(--text-size-large); font-weight: 700 }
#logoXylar { flex: 1 }
#design { margin-right: 8px; padding: 11px 0 }
@media (max-width: 600px) { #design { display: none } } /* it needs room */
#settings { display: flex; padding: 6px; border: 0 }
#settings img { width: 20px }
#mainMenu { display: flex; align-items: center; gap: 8px; border: 0; color: var(--text-soft) }
#mainLayout { flex: 1; min-height: 0 }
#treeFrame { min-width: 100%; max-width: 100% }
#stageFrames, #stageFrames > iframe { display: block; width: 100%; height: 100% }
.appDashboards > header { display: none }
</style>`;

/**
 * The frames load once they stand in their cells, as some browsers load a frame again that moves. The closed explorer
 * would hold up the first figures: it comes right after them, or when somebody opens it.
 */
function layout(firstDashboard: string): Finished {
  return script`
function window_unload() { frames.mainFrame.endSession(); }
objMainLayout = ui.layout(document.getElementById("mainLayout"), { row: ["a", "b"] });
objMainLayout.on("splitterEnd", function () { Redim_Tree(objMainLayout.cells("a").width); });
objMainLayout.cells("a").mount(document.getElementById("treeFrame"));
objMainLayout.cells("b").mount(document.getElementById("stageFrames"));
CloseExplorer();
const [explorer, dashboard] = ["treeFrame", "mainFrame"].map((id) => document.getElementById(id));
if (sLogginFrom === "XYLAR") {
  explorer.loading = "lazy";
  dashboard.addEventListener("load", function arrive() {
    if (dashboard.contentDocument?.body.childElementCount === 0) return; // so it begins when this page loads again
    dashboard.removeEventListener("load", arrive);
    loadExplorer(performance.now() + 10000);
  });
}
function loadExplorer(latest) {
  const waits = dashboard.contentDocument?.querySelector("#div_loading_comps li") && performance.now() < latest;
  if (waits) setTimeout(loadExplorer, 100, latest);
  else explorer.loading = "eager";
}
explorer.src = "stagetree.php";
dashboard.src = ${firstDashboard};`;
}
