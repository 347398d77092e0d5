/** The bar below the toolbar of an analysis: what can be added to it. */
import { sales } from '../../business/cube';
import { languageOf } from '../../server/language';
import { type Finished, globals, html, lines } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { cubeCatalogue, phraseTable } from '../catalogue';

export function analysisDropBarPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { texts } = language;
  const lists = globals({ Cube: sales.key, aDKeys: sales.dimensions.map(({ key }) => key) });
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>${texts[157]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/analysisBar.js"></script>
<script>${lines([phraseTable(language), cubeCatalogue(), lists])}</script></head>
<body onload="OnLoad()">
<img id="imgUpEAS" src="images/uparrowtb.png" alt="" onclick="MoveTB(-1)">
<img id="imgDownEAS" src="images/downarrowtb.png" alt="" onclick="MoveTB(1)">
<div id="EASToolbar">
<input type="button" class="xw_toolbar_btn" value="${texts[121]}" onclick="ShowDims(event)">
<input type="button" class="xw_toolbar_btn" value="${texts[122]}" onclick="AddInd(event)">
</div>
</body></html>`;
}
