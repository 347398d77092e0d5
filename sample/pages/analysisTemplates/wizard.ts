/** The page on which a template is made in five steps. */
import { chartKinds } from '../../../src/webclient/data/catalogue/chartKinds';
import { author, people } from '../../business/people';
import { languageOf } from '../../server/language';
import { type Finished, globals, html, lines } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { phraseTable } from '../catalogue';

/**
 * All five steps are in the page from the start, as id_Step1 to id_Step5, and only the first isn't
 * hidden. Step 5 has a second part, id_Step5_a, with the lists of users and groups. The first
 * values are set here in the markup: one dimension, no chart for the table, a plotted column and
 * users as receivers.
 */
export function templateWizardPage(request: PageRequest): Finished {
  const language = languageOf(request);
  // `code` chooses the script of the language, `locale` goes into the lang attribute and `texts`
  // holds the phrases by number.
  const { code, locale, texts } = language;
  // The cast only satisfies the compiler, which wants a known phrase number; at run time each
  // chart kind's own number is looked up.
  const galleries = chartKinds.map(({ key, text }) => html`<option value="${key}">${texts[text as 218]}</option>`);
  // The inline script puts the phrases and the people in place while the head loads, but begin()
  // waits for onload because the fields and lists of the body must exist by then. Its
  // Habilita_Usr_Gpo(1) matches the radio button that is checked at first. The buttons for next
  // and OK both submit, so a click and the Enter key take the same way through onward(): it stops
  // the browser from sending the form, then calls Next() before step 5 and On_Ok() at step 5.
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${texts[201]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${code}.js"></script>
<script src="js/analysisTemplate.js"></script>
<script>${lines([phraseTable(language), globals(people)])}
function begin() { Periods(); See_As(); Load_Users(${author.key}); OnStart(); Reset_Active_Col(); Habilita_Usr_Gpo(1); }
function onward(event) { event.preventDefault(); if (no_step < 5) Next(); else On_Ok(document.getElementById("botOK")); }</script></head>
<body class="wizard templateWizard" onload="begin()">
<form name="New_Ana_Template" onsubmit="onward(event)">
<main><header><span>${texts[201]}</span><h1 id="lbStep"></h1></header>
<div id="id_Step1"><label><span>${texts[74]}</span><input id="id_name" name="name" autocomplete="off"></label></div>
<div id="id_Step2" hidden><label><span>${texts[121]}</span><input id="id_dimensions" name="dimensions" inputmode="numeric" value="1" autocomplete="off"></label></div>
<div id="id_Step3" hidden>
<label><input type="checkbox" id="cb_graficar_tabla">${texts[248]}</label>
<label><span>${texts[260]}</span><select id="gallery">${galleries}</select></label>
<label><input type="checkbox" id="cb_ver_ceros">${texts[349]}</label></div>
<div id="id_Step4" hidden>
<div class="withButton"><label><span>${texts[1095]}</span><select name="see_as" id="see_as" onchange="Show_Hide_Edit_Cal()"></select></label>
<span id="edit_cal"><button type="button" id="img_edit_cal" onclick="addCalColumn()">${texts[79]}</button></span></div>
<div class="withButton"><label><span>${texts[83]}</span><select name="period" id="period" onchange="Show_Hide_Edit_Per()"></select></label>
<span id="editp_cal"><button type="button" id="img_editp_cal" onclick="addPerColumn()">${texts[81]}</button></span></div>
<label><input type="checkbox" id="cb_graficar_columna" checked>${texts[248]}</label>
<p><span id="add_col"><button type="button" id="img_add" onclick="Add_Column()">${texts[157]}</button></span>
<span id="edit_col"><button type="button" id="img_edit" onclick="Restore_Column()">${texts[197]}</button></span>
<span id="del_col"><button type="button" id="img_del" onclick="Del_Column()">${texts[193]}</button></span>
<span id="cancel_col"><button type="button" id="img_cancel" onclick="Reset_Active_Col()">${texts[70]}</button></span></p>
<div id="id_cols_table"></div></div>
<div id="id_Step5" hidden>
<label><input type="radio" name="receivers" id="r_Usr" checked onclick="Habilita_Usr_Gpo(1)">${texts[146]}</label>
<label><input type="radio" name="receivers" id="r_Gpo" onclick="Habilita_Usr_Gpo(2)">${texts[307]}</label></div>
<div id="id_Step5_a" hidden>
<div id="table_users"><select name="users" multiple aria-label="${texts[146]}"></select></div>
<div id="table_groups"><select name="groups" multiple aria-label="${texts[307]}"><option value="1">Barcelona</option><option value="2">Madrid</option></select></div></div>
</main>
<footer id="tbButtons"><button type="button" id="botBack" onclick="Back()"></button>
<button type="button" id="botCancel" onclick="closeDialog()"></button>
<button type="submit" id="botNext"></button><button type="submit" id="botOK"></button></footer>
</form></body></html>`;
}
