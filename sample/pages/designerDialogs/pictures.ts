/** The dialog that offers pictures for components: the asking window and a title. It answers the picture's address. */
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/**
 * Names without folder or ending; `pictureChoices` makes 'images/mm_refresh.png' of 'mm_refresh'.
 * Their order is the order in the grid, three to a row.
 */
const PICTURES = [
  'mm_defaultdashboard',
  'mm_export_dash',
  'mm_adminreport',
  'mm_socialbi',
  'mm_webdesigner',
  'mm_refresh',
  'palette_value',
  'palette_table',
  'palette_filter',
  'palette_text',
  'palette_panel',
  'palette_slides',
];

export function picturePage(request: PageRequest): Finished {
  return dialogPage(request, pictureChoices(), SCRIPT);
}

/**
 * Gives only the fields with their style, no form, so they need a form around them, such as the
 * one `dialogPage` builds.
 */
export function pictureChoices(): Finished {
  const choices = PICTURES.map((name) => {
    const address = `images/${name}.png`;
    // With `required` the browser submits the form only once a picture is chosen, so `answer` can
    // read the checked one without a test.
    return html`<label><input type="radio" name="picture" value="${address}" required><img src="${address}" alt="${name}"></label>`;
  });
  return html`${look}<div id="pictures">${choices}</div>`;
}

/**
 * It may stand below the function that uses it, because that runs only after the whole module has
 * loaded.
 */
const look = html`<style>
#pictures { display: grid; grid-template-columns: repeat(3, 1fr); gap: 8px; margin-bottom: 8px; }
#pictures label { justify-content: center; margin: 0; padding: 16px 0; border: 1px solid var(--line-soft); border-radius: 8px; cursor: pointer; }
#pictures label:has(:checked) { border-color: var(--accent); background: var(--selected); }
#pictures input { position: absolute; opacity: 0; pointer-events: none; }
#pictures img { flex: none; width: 32px; height: 32px; }
#pictures label:has(:focus-visible) { box-shadow: var(--focus); }
</style>`;

/**
 * The title is the second of the dialog's arguments. The answer has to be handed over before the
 * dialog closes.
 */
const SCRIPT = `
function ask() { document.title = getDialogArgument()[1]; document.querySelector("[name=picture]").focus(); }
function answer(button) {
  setDialogReturnValue(document.querySelector("[name=picture]:checked").value);
  closeDialog(button);
}`;
