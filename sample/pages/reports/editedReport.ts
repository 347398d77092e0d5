/** The page on which a report is laid out: `/report.php?editMode=1`. */
import { amount, product, region, units } from '../../business/cube';
import { languageOf } from '../../server/language';
import { type Finished, globals, html, lines, script } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { languageAround } from '../analysis/toolbar';
import { cubeCatalogue, phraseTable } from '../catalogue';
import { reportCatalogue } from './catalogue';
import { withNamesIn } from './names';
import { newReport } from './newReport';
import { reportValues } from './pageValues';
import { templateLists } from './templates';

const PIVOT_FIELDS = ['pd_pCube', 'pd_Dim', 'pd_Period', 'pd_FunctionTree', 'pIdNode'];
const pivotForm = html`<form id="FDim_pivot" name="FDim_pivot" method="post" action="dim_pivot.php" target="frameReport">${PIVOT_FIELDS.map(
  (name) => html`<input type="hidden" id="${name}" name="${name}">`,
)}</form>`;

export function isReportEdited({ form, query }: PageRequest): boolean {
  return (form.get('editMode') ?? query.get('editMode')) === '1';
}

export function editedReportPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const asked = request.form.get('EASMD') || newReport('Monthly sales', [region, product], [amount, units]);
  const definition = withNamesIn(language, asked);
  const fields = {
    EASMD: definition,
    EASMDBack: definition,
    EASOption: '',
    EASNewValue: '',
    RealCellDD: '',
    sNameFav: request.form.get('sNameFav') ?? '',
    editMode: '1',
    ckid: '0',
  };
  const inputs = Object.entries(fields).map(
    ([id, value]) => html`<input type="hidden" id="${id}" name="${id}" value="${value}">`,
  );
  const ofReport = { ...reportValues(definition, language), bEditionMode: '1' };
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${language.texts[1086]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/report.js"></script>
<script src="js/reportLayout.js"></script>${languageAround(request, language)}
<script>
${lines([phraseTable(language), cubeCatalogue(), reportCatalogue(language), globals(ofReport), templateLists(request)])}
${script`function ap_showWaitMessage() {}`}
</script></head>
<body id="mybody" onload="openReport(); Start()">
<div id="DivReport" style="position:relative;width:816px"></div>
<iframe id="frameReport" name="frameReport" hidden></iframe>
<form name="chart_session" method="post" action="chart_session.php" target="frameReport">
<input type="hidden" name="chart_source"><input type="hidden" name="chart_pivote"></form>
<form name="filterform" method="post"><input type="hidden" id="filterparams" name="filterparams"></form>
${pivotForm}
<form id="Fconcept_cube" name="Fconcept_cube" method="post" target="frameReport"><input type="hidden" id="key" name="key"></form>
<form id="ScenForm" name="ScenForm" method="post" action="report.php">${inputs}</form>
</body></html>`;
}
