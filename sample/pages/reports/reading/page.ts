/** The page on which a report is read: `/report.php`. */
import { readReport } from '../../../../src/surroundings/reportLayout/definition/report';
import { nameOf, type Period, periodAt, startOf } from '../../../business/periods';
import { type Language, languageOf } from '../../../server/language';
import { type Finished, globals, html, lines } from '../../../server/markup';
import type { PageRequest } from '../../../server/request';
import { languageAround } from '../../analysis/toolbar';
import { cubeCatalogue, phraseTable } from '../../catalogue';
import { reportValues } from '../pageValues';
import { filteredBy } from './filtered';
import { linkForm } from './linkedReport';
import { reportPeriod } from './period';
import { reportMarkup } from './report';
import { fitPaper, paperStyle, reportStyle } from './style';

/**
 * Turns a posted report definition into a complete HTML page. The definition is read once into
 * `report`: its parameters give the period, and its sections feed the styles, the paper fitting,
 * the line of filters and the markup of the body. The unparsed definition also goes into a hidden
 * field of `ScenForm`, so that a post of that form carries the same report again. A request
 * without a definition is read as an empty string, and one with `pdf` set to 1 prints on loading
 * where others call `Start()`.
 */
export function readReportPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { form } = request;
  const definition = form.get('EASMD') ?? '';
  const report = readReport(definition);
  const period = reportPeriod(report.parameters);
  // With `||` an empty name falls back to the text as a missing one does. The hidden field
  // `sNameFav` keeps what was posted, so the fallback title is not sent on as if someone had
  // chosen it.
  const name = form.get('sNameFav') || (language.texts[1086] ?? '');
  const fields = {
    EASMD: definition,
    EASMDBack: '',
    EASOption: '',
    EASNewValue: '',
    RealCellDD: '',
    FILTERS: '',
    sNameFav: form.get('sNameFav') ?? '',
    editMode: '0',
    ckid: '0',
    excel: '0',
    pdf: '0',
    ppt: '0',
    xml: '0',
    pdf_fmt: 'html',
    NavUserAgent: '',
    iSectionsExport: '',
    ReportPageNo: '1',
    nReportPageNo: '1',
    nLastPageNo: '1',
    bEndPDF: '1',
  };
  // `bEditionMode` has to follow the spread, as the later property wins over one of the same name
  // from `reportValues`.
  const values = { ...reportValues(definition, language), bEditionMode: '0' };
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title>
<link rel="stylesheet" href="css/client.css">${reportStyle}${paperStyle(report.sections)}
<script src="js/${language.code}.js"></script>
<script src="js/analysis.js"></script>${languageAround(request, language)}
<script>${lines([phraseTable(language), cubeCatalogue(), globals(values), fitPaper(report.sections)])}</script></head>
<body id="mybody" onload="${form.get('pdf') === '1' ? 'print()' : 'Start()'}">
<main id="DivReport" class="paper">
<p class="shown">${[spanOf(period, language), ...filteredBy(report.sections, language).whole].join(' · ')}</p>
${reportMarkup(report, language)}</main>
<form id="ScenForm" name="ScenForm" method="post" action="report.php">${Object.entries(fields).map(
    ([id, value]) => html`<input type="hidden" id="${id}" name="${id}" value="${value}">`,
  )}</form>${linkForm}
<script src="js/reportDrawings.js"></script>
</body></html>`;
}

/**
 * Names the first and the last unit of the period. `startOf` works from `from`, so the end is
 * found by putting `to` in its place. The set drops a repeated name: March to May by months gives
 * two names with a dash, March alone gives one.
 */
function spanOf(period: Period, { texts }: Language): string {
  const last = periodAt(period.key, startOf({ ...period, from: period.to }));
  const first = periodAt(period.key, startOf(period));
  return [...new Set([first, last].map((each) => nameOf(each, texts)))].join(' – ');
}
