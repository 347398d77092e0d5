/** The page of an analysis. Each change of it is asked for here, and the answer is the whole page again. */
import { alarmsByIndicator, dimensionWith, sales } from '../../business/cube';
import { dashboardStyle } from '../../dashboards/dashboardStyle';
import { tableIn, withoutKnownLooks } from '../../dashboards/tableDefinition';
import { isBrief } from '../../server/brevity';
import { type Language, languageOf, rememberLanguage, translated } from '../../server/language';
import { call, type Finished, globals, html, lines, script } from '../../server/markup';
import { type PageRequest, pageReply, type Reply } from '../../server/request';
import { alarmLooks } from '../alarmLooks';
import { reportsByIndicator } from '../analysesAndReports';
import { offeredTemplates } from '../analysisTemplates/menu';
import { cubeCatalogue, languageLists, phraseTable, repository } from '../catalogue';
import { askedAnalysis } from './asked';
import { filledBy } from './filling';
import { ON_DEVICE } from './onDevice';
import { lookTemplateLists } from './properties';
import { shownAnalysis } from './rows';
import { FILLED_IN_PAGE } from './saved';
import { SINGLE_PAGE, singlePageParts, singlePageValues } from './singlePage';
import { languageAround } from './toolbar';
import { shownPeriod } from './words';

/** The person may just have chosen another language. */
export function analysisReply(request: PageRequest): Reply {
  return pageReply(analysisPage(request), rememberLanguage(request));
}

function analysisPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { definition: asked, name, savedName } = askedAnalysis(request);
  const definition = isBrief() ? withoutKnownLooks(asked) : asked;
  const shown = shownAnalysis(definition, language);
  const { rows, extra, dimensions } = shown;
  const { form } = request;
  const layout = form.get('layout') ?? '';
  const isSinglePage = layout === SINGLE_PAGE;
  const isOnDevice = layout === ON_DEVICE; // the client makes the table
  const fields = {
    EASMD: isOnDevice ? '' : definition,
    EASOption: '',
    EASNewValue: '',
    RealCellDD: '',
    EASColors: '',
    EASCube: `${sales.key}`,
    sNameNav: name,
    sNameFav: savedName,
    FILTERS: '',
    ckid: '0',
    layout,
    openKey: form.get('openKey') ?? '',
    excel: '0',
    pdf: '0',
    ppt: '0',
    xml: '0',
    pdf_fmt: 'html',
    NavUserAgent: '',
    iSectionsExport: '',
  };
  const inputs = Object.entries(fields).map(
    ([id, value]) => html`<input type="hidden" id="${id}" name="${id}" value="${value}">`,
  );
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${savedName || translated(sales.name, language)}</title>
<link rel="stylesheet" href="css/client.css">${dashboardStyle}
<script src="js/${language.code}.js"></script>
<script src="js/analysis.js"></script>${languageAround(request, language)}
<script>
${lines([phraseTable(language), cubeCatalogue(), globals(menusOf(language))])}
${globals({ sEASMoreInfo: isOnDevice ? '' : extra, sNameNav: name, sEASMDNav: definition, sEASOptionNav: '_XWOption_', repository })}
${globals({ sLogginFromForApp: 'XYLAR', bSeg_NF: true, bSeg_TBDrillDown: true, bSeg_Excel: 1, bSeg_PDF: 1, bSeg_PPT: 1 })}
${globals({ bColaborativeAnalisis: 1, bHarlune: 1 })}
${globals(propertyLists(language))}
${globals(levelLists(dimensions.map(({ key }) => key)))}
${globals(pivotLists(definition))}
${isSinglePage ? singlePageValues(language) : undefined}
${offeredTemplates(['TDN0'])}
${isOnDevice ? undefined : filledBy(shown, layout === FILLED_IN_PAGE)}
${script`// The chart is as large as the window.
function makeRoomForChart() {
  easWidth = innerWidth - 16;
  easHeight = Math.max(innerHeight - 70, 250);
}
makeRoomForChart();
function ap_showWaitMessage(id, mode) { document.getElementById(id).style.display = mode === 3 ? "" : "none"; }`}
</script></head>
<body id="mybody" onload="${isSinglePage ? 'Start(); setEasLayout()' : 'Start()'}" onresize="${isSinglePage ? '' : 'makeRoomForChart(); '}window_resize()">
<div id="backtool"></div>${isSinglePage ? singlePageParts(shownPeriod(tableIn(definition)), language) : html`<div id="TDN0"></div>`}<span id="nCks" hidden>${rows.length - 1}</span>
<div id="waitDiv" style="display:none">${language.texts[231]}</div>
<form id="ScenForm" name="ScenForm" method="post" action="eas.php">${inputs}<input type="hidden" id="EASMDBack"></form>
<form id="filterform" name="filterform" method="post"><input type="hidden" id="filterparams" name="filterparams"></form>
<form name="chart_session" method="post" action="chart_session.php" target="chartFrame"><input type="hidden" name="chart_source"></form>
<iframe name="chartFrame" hidden></iframe>
<script>${tableWithRanges}
${isSinglePage ? call('initLayout') : undefined}</script>
</body></html>`;
}

/** The client leaves a table with ranges to the server. This one has the client's own means paint it. */
const tableWithRanges = script`addEventListener("load", () => {
  if (!oEASJovrelTable.sRanges) return;
  StartSetCells();
  oEASJovrelTable._setColsWidth();
  oEASJovrelTable._paintTable();
  oEASJovrelTable.nDataFromGJD = 0;
});`;

/** The indicators that can be added, and the dimensions and reports of each. */
function menusOf(language: Language): Record<string, unknown> {
  const dimensions = sales.dimensions.map(({ key }) => key);
  return {
    aDimsInd: Object.fromEntries(sales.indicators.map(({ key }) => [key, dimensions])),
    aIndAlarms: alarmsByIndicator,
    aProperties: alarmLooks(language),
    aIndKeysMenu: [sales.indicators.map(({ key }) => key)],
    ...reportsByIndicator(language),
    aIndNamsMenu: [0, [language.texts[122], ...sales.indicators.map(({ name }) => name)]],
  };
}

/** For the dialog that puts the members in order which make columns. */
function pivotLists(definition: string): Record<string, unknown> {
  const { sPivots = '', sPivOrderDescs } = tableIn(definition);
  const pivots = sPivots.split(',').flatMap((key) => dimensionWith(Number(key)) ?? []);
  return {
    sPivots,
    sPivOrderDescs,
    nomPivots: pivots.map(({ name }) => name),
    aDimsPivsN: pivots.map(({ members }) => members.map(({ name }) => name)),
    aDimsPivsK: pivots.map(({ members }) => members.map(({ key }) => key)),
  };
}

/** What the menu of properties offers besides the lists of the frames around the page. */
function propertyLists(language: Language): Record<string, unknown> {
  return {
    ...languageLists(language),
    ...lookTemplateLists(language),
  };
}

/** What a click on a row offers, by how many members tell it: the dimensions left and those used. */
function levelLists(shown: readonly number[]): Record<string, unknown> {
  const all = sales.dimensions.map(({ key }) => key);
  return Object.fromEntries(
    shown.map((_, index) => {
      const used = shown.slice(0, index + 1);
      const name = `${index + 1 === shown.length ? 'LMK' : 'LPMK'}${index + 1}`;
      return [name, [all.filter((key) => !used.includes(key)), used]];
    }),
  );
}
