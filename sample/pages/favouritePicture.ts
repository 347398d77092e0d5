/** Gives a favourite another picture. It shows until the main page loads again: this server keeps no files. */
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';
import { dialogPage } from './dialog';

const PICTURES = [
  'mm_defaultdashboard',
  'mm_export_dash',
  'mm_adminreport',
  'mm_socialbi',
  'mm_harlune',
  'mm_webdesigner',
];

/**
 * The id of the favourite comes in the query as `favid`, waits in a hidden field, and is read
 * again by `answer`. Without it the field is empty.
 */
export function favouritePicturePage(request: PageRequest): Finished {
  const choices = PICTURES.map((name, index) => {
    const address = `images/${name}.png`;
    // The first picture is checked from the start, so `answer` finds a choice even if somebody
    // confirms at once.
    return html`<label><input type="radio" name="picture" value="${address}"${index === 0 ? html` checked` : undefined}><img src="${address}" alt="${name}"></label>`;
  });
  const fields = html`
<style>#pictures { display: grid; grid-template-columns: repeat(3, 1fr); } #pictures label { gap: 8px; } #pictures :is(img, input) { flex: none; }</style>
<input type="hidden" id="favourite" value="${request.query.get('favid') ?? ''}"><div id="pictures">${choices}</div>`;
  return dialogPage(request, fields, SCRIPT);
}

/**
 * `formPage` puts this script after the client's own, so this `closeDialog` is the one that the
 * cancel button calls too. The parameters must be set on the parent's dialog before it closes;
 * cancelling leaves them untouched.
 */
const SCRIPT = `
function ask() { document.querySelector("[name=picture]").focus(); }
function closeDialog() { parent.objMailDialog.close(); }
function answer() {
  const picture = document.querySelector("[name=picture]:checked").value;
  parent.objMailDialog.aReturnParams = [document.getElementById("favourite").value, "", picture];
  closeDialog();
}`;
