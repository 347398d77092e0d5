/** An analysis as a file for a spreadsheet. */

import { languageOf } from '../../server/language';
import { globals, html, script } from '../../server/markup';
import { type PageRequest, pageReply, type Reply } from '../../server/request';
import { cubeCatalogue, phraseTable } from '../catalogue';
import { askedAnalysis } from './asked';
import { filledBy } from './filling';
import { shownAnalysis } from './rows';

/** Whether the request asks for a file, and not for a page. */
export function asksForFile({ form }: PageRequest): boolean {
  return /^(?:CSV|Excel)$/.test(form.get('EASOption') ?? '');
}

/** Much of what people see is worked out by the client, so the file is written by a page with the same table. */
export function exportedAnalysis(request: PageRequest): Reply {
  const language = languageOf(request);
  const { definition } = askedAnalysis(request);
  const shown = shownAnalysis(definition, language);
  return pageReply(html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>${language.texts[92]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/analysis.js"></script>
<script>${phraseTable(language)}
${cubeCatalogue()}
${globals({ sEASMoreInfo: shown.extra, sLogginFromForApp: 'XYLAR' })}
${filledBy(shown)}</script></head>
<body onload="writeFile()"><div id="TDN0"></div><input type="hidden" id="EASMD" value="${definition}">
<script>${WRITE_FILE}</script></body></html>`);
}

const WRITE_FILE = script`function writeFile() {
  FillJovrelTable();
  if (oEASJovrelTable.sRanges) StartSetCells();
  oEASJovrelTable._ExportCSV();
  setTimeout(close, 1000); // the browser has the file by then
}`;
