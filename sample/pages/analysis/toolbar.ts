/** The toolbar above an analysis, with the buttons that the person has chosen. */
import type { TextKey } from '../../../src/webclient/common/texts/language';
import { type Language, languageOf } from '../../server/language';
import { Finished, html, script } from '../../server/markup';
import { type PageRequest, pageReply, type Reply } from '../../server/request';
import { dialogPage } from '../dialog';

interface Button {
  /**
   * Also the value in the cookie, where dots separate the ids, so it may hold letters, digits and
   * underscores, but no dot, comma or hyphen: chosenIn stops reading at other characters.
   */
  id: string;
  /**
   * A file in the images folder.
   */
  picture: string;
  /** Numbers of texts: what stands on the button, and what it says under the pointer. */
  caption?: TextKey;
  /**
   * Required, as it also names the button in the dialog where people choose.
   */
  tooltip: TextKey;
  /** Behind the tooltip. */
  format?: string;
  /** The client changes its picture as that of an image. */
  isImage?: boolean;
}

/** In groups, as they are used. */
const GROUPS: readonly (readonly Button[])[] = [
  [
    { id: 'botSaveANF', picture: 'toolbar_guardar.png', caption: 90, tooltip: 90 },
    { id: 'botExcel', picture: 'toolbar_exportar.png', caption: 54, tooltip: 92 },
    { id: 'botCSV', picture: 'toolbar_exportar_csv.png', tooltip: 54, format: ' CSV' },
    { id: 'botPrint', picture: 'toolbar_imprimir.png', caption: 91, tooltip: 91 },
    { id: 'botAdd', picture: 'toolbar_calculada_dimension.png', caption: 157, tooltip: 157 },
  ],
  [
    { id: 'botChangePer', picture: 'toolbar_cambiarperiodo.png', tooltip: 109 },
    { id: 'botCalendar', picture: 'toolbar_calendario.png', tooltip: 84 },
    { id: 'botRange', picture: 'toolbar_rango.png', tooltip: 68 },
    { id: 'botAddBackPer', picture: 'toolbar_acumuladoizquierda.png', tooltip: 110 },
    { id: 'botBackPer', picture: 'toolbar_flecha_izquierda.png', tooltip: 111 },
    { id: 'botForePer', picture: 'toolbar_flecha_derecha.png', tooltip: 112 },
    { id: 'botAddForePer', picture: 'toolbar_acumuladoderecha.png', tooltip: 113 },
  ],
  [
    { id: 'botShowTable', picture: 'toolbar_tabla_grafica.png', tooltip: 103 },
    { id: 'botchartseries', picture: 'toolbar_series.png', tooltip: 250 },
    { id: 'botchartaxis', picture: 'toolbar_axis.png', tooltip: 251 },
    { id: 'botchartgrid', picture: 'toolbar_grid.png', tooltip: 241 },
    { id: 'botChartProp', picture: 'toolbar_propiedadesgrafica.png', tooltip: 100, isImage: true },
  ],
  [
    { id: 'botSumRows', picture: 'toolbar_total.png', tooltip: 106 },
    { id: 'botEASProp', picture: 'toolbar_doctabla.png', tooltip: 101 },
  ],
  [
    { id: 'botNewOpenTree', picture: 'toolbar_ver_menu.png', tooltip: 102 },
    { id: 'botmododeedicion', picture: 'toolbar_lapiz.png', tooltip: 99 },
  ],
  [
    { id: 'botPDFHTML', picture: 'pdf_html_on.png', tooltip: 182, format: ' - HTML' },
    { id: 'botPDFImg', picture: 'pdf_image_on.png', tooltip: 182, format: ' - PNG' },
    { id: 'botPPT', picture: 'ppton.png', tooltip: 54, format: ' PPT' },
    { id: 'botXML', picture: 'xmlon.png', tooltip: 54, format: ' XML' },
  ],
  [
    { id: 'botanalisiscolaborativo', picture: 'toolbar_docuser.png', tooltip: 93 },
    { id: 'botharlune', picture: 'mm_harlune.png', tooltip: 446 },
    { id: 'botHelp', picture: 'sub_ayuda.gif', tooltip: 65 },
  ],
];

/** What reports have in common with analyses stands here by its id. */
const GROUPS_OF_REPORT: readonly (readonly Button[])[] = [
  [
    { id: 'botNewANF', picture: 'toolbar_nuevo.png', tooltip: 576 },
    ...shared('botSaveANF', 'botExcel', 'botPDFHTML', 'botPDFImg', 'botXML'),
  ],
  shared('botChangePer', 'botCalendar', 'botRange', 'botAddBackPer', 'botBackPer', 'botForePer', 'botAddForePer'),
  [
    { id: 'botPageIni', picture: 'backendon.png', tooltip: 673, isImage: true },
    { id: 'botPageBack', picture: 'backon.png', tooltip: 674, isImage: true },
    { id: 'botPageNext', picture: 'forwardon.png', tooltip: 675, isImage: true },
  ],
  shared('botEASProp', 'botmododeedicion'),
];

/**
 * Takes the buttons from GROUPS in the order of the ids given, and leaves out an id that isn't
 * there. GROUPS_OF_REPORT calls this while the module loads, so GROUPS has to be declared before
 * it.
 */
function shared(...ids: readonly string[]): Button[] {
  return ids.flatMap((id) => GROUPS.flat().find((button) => button.id === id) ?? []);
}

/**
 * Serves twice: as what may be chosen, and as the choice of a person without the cookie. Buttons
 * that only reports have, such as botNewANF, are not among them.
 */
const IDS = GROUPS.flat().map(({ id }) => id);

export function analysisToolbarPage(request: PageRequest): Finished {
  const language = languageOf(request);
  // Reports have a fixed toolbar: the cookie isn't read, and the button that opens the choice is
  // missing.
  if (request.query.get('bAsReport') === '1') return toolbarOf(GROUPS_OF_REPORT, language);
  return toolbarWith(chosenIn(request), language);
}

/** Once a page shows another language that was chosen for it, the toolbar and the frames around them do so, too. */
export function languageAround({ form }: PageRequest, { key }: Language): Finished | undefined {
  // Other requests get nothing added to their page.
  if (form.get('EASOption') !== 'LAN') return undefined;
  // A page that stands alone has no ReloadFrames in its parent, and then nothing happens. The
  // texts are copied into the parent's ML rather than replacing it, so whatever refers to that
  // object sees the new ones. The toolbar is loaded last, when the parent is up to date.
  return html`<script>${script`if (parent.ReloadFrames) {
  parent.userlangkey = ${key};
  Object.assign(parent.ML, ML);
  parent.frames.frametoolbar.location.reload();
}`}</script>`;
}

/** The browser keeps in a cookie what the person has chosen, and gets the toolbar anew. */
export function changeAnalysisToolbar(request: PageRequest): Reply {
  // Just known ids get into the header below. A missing or empty field leaves an empty list, which
  // means no buttons, not all of them.
  const chosen = (request.form.get('value_dd') ?? '').split(',').filter((id) => IDS.includes(id));
  // "botExcel,botPrint" is kept as "botExcel.botPrint", because a comma isn't allowed in the value
  // of a cookie. It lasts 365 days, in seconds.
  const cookie = `analysisButtons=${chosen.join('.')}; Path=/; SameSite=Lax; Max-Age=31536000`;
  // The toolbar is made from the new choice and not by chosenIn, as this request still carries the
  // former cookie.
  return pageReply(toolbarWith(chosen, languageOf(request)), { 'Set-Cookie': cookie });
}

/** The dialog for this choice. It gets its title, and answers with the ids. */
export function chooseButtonsPage(request: PageRequest): Finished {
  const chosen = chosenIn(request);
  const { texts } = languageOf(request);
  // Offers all buttons of an analysis, chosen or not. The format is needed to tell some apart:
  // botPDFHTML and botPDFImg share the text 182.
  const choices = GROUPS.flat().map(({ id, tooltip, format }) => {
    const isChosen = new Finished(chosen.includes(id) ? 'checked' : '');
    return html`<label><input type="checkbox" value="${id}" ${isChosen}><span>${texts[tooltip]}${format}</span></label>`;
  });
  return dialogPage(request, html`${choices}`, CHOOSING);
}

/**
 * The ids are joined with commas, the form in which changeAnalysisToolbar splits them. With no box
 * ticked the answer is an empty string.
 */
const CHOOSING = `
function ask() { document.title = getDialogArgument()[0]; }
function answer(button) {
  setDialogReturnValue(Array.from(document.querySelectorAll(":checked"), ({ value }) => value).join());
  closeDialog(button);
}`;

function chosenIn({ headers }: PageRequest): readonly string[] {
  // Without the cookie all buttons show. An empty one still matches, because the pattern allows no
  // characters at all, and gives a list with one empty id: no button shows, as the person wanted.
  // Ids that no longer exist do no harm, since the list is just searched. The start of the pattern
  // keeps a cookie whose name merely ends alike from matching.
  return /(?:^|; )analysisButtons=([\w.]*)/.exec(headers.cookie ?? '')?.[1]?.split('.') ?? IDS;
}

function toolbarWith(chosen: readonly string[], language: Language): Finished {
  // The order of the toolbar is that of GROUPS, whatever order the ids were chosen in. Groups may
  // end up empty here; toolbarOf drops them.
  const groups = GROUPS.map((buttons) => buttons.filter(({ id }) => chosen.includes(id)));
  const title = language.texts[440];
  const choosing = html`<input type="image" id="imgConfig" src="images/toolbar_edit_toolbar.png" alt="${title}" title="${title}" onclick="ConfigTB()">`;
  return toolbarOf(groups, language, choosing);
}

/**
 * Shared by analyses and reports. Without "choosing" the place before the arrows stays empty.
 */
function toolbarOf(groups: readonly (readonly Button[])[], language: Language, choosing?: Finished): Finished {
  const separator = html`<img src="images/toolbar_barra.png" alt="" width="10" height="28">`;
  // Empty groups go before the places are counted, so a separator stands between two groups that
  // show and never at the start. If the first and third group are left, there is one separator.
  const buttons = groups
    .filter(({ length }) => length > 0)
    .map((group, place) => [place > 0 ? separator : undefined, ...group.map((each) => buttonMarkup(each, language))]);
  // The field value_dd starts empty and must keep its name, because changeAnalysisToolbar reads
  // the choice from it.
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>${language.texts[440]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/analysisToolbar.js"></script></head>
<body onload="OnStart()" onkeydown="TBKeyDown(event)" oncontextmenu="return false">
${choosing}
<input type="image" id="imgUp" src="images/uparrowtb.png" alt="${language.texts[1093]}" onclick="MoveTB(-1)">
<input type="image" id="imgDown" src="images/downarrowtb.png" alt="${language.texts[171]}" onclick="MoveTB(1)" style="visibility: visible">
<div id="divNewTB">${buttons}</div>
<form id="UpdateEasToolBar" method="post" action="updateeastoolbar.php"><input type="hidden" id="value_dd" name="value_dd"></form>
</body></html>`;
}

/**
 * Both kinds hand their id to GoEvent, so the id decides what a click does.
 */
function buttonMarkup({ id, picture, caption, tooltip, format, isImage }: Button, { texts }: Language): Finished {
  // The picture is the src of the input here, which a script can exchange; in the other kind it is
  // a background behind the caption. Caption and format don't show on this kind, so setting them
  // would have no effect.
  if (isImage)
    return html`<input type="image" class="xw_toolbar_btn" id="${id}" value="" alt="${texts[tooltip]}" title="${texts[tooltip]}" src="images/${picture}" onclick="GoEvent(event, this.id)">`;
  return html`<input type="button" class="xw_toolbar_btn" id="${id}" value="${caption ? texts[caption] : ''}" title="${texts[tooltip]}${format}" style="background-image: url(images/${picture})" onclick="GoEvent(event, this.id)">`;
}
