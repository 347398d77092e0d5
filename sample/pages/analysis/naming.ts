/** The dialog for the name of what is saved. It gets the asking window, the name until now, and a title. */
import { languageOf } from '../../server/language';
import { type Finished, globals, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { analysesOf, reportsOf } from '../analysesAndReports';
import { dialogPage } from '../dialog';

/**
 * Sends all names in use along with the page, so the dialog can ask about replacing one without
 * another request.
 */
export function namePage(request: PageRequest): Finished {
  const {
    52: analysis,
    74: name,
    575: report,
    778: analysisExists,
    779: reportExists,
    854: mayReplace,
  } = languageOf(request).texts;
  const named = (items: readonly { name: string }[]) => items.map((each) => each.name);
  /** By the titles of the dialog. Templates of reports are asked for here, too. */
  const taken = {
    [analysis]: { names: named(analysesOf(request)), question: `${analysisExists}. ${mayReplace}` },
    [report]: { names: named(reportsOf(request)), question: `${reportExists}. ${mayReplace}` },
  };
  // The paragraph is more than a place for text: whether it is hidden tells wouldReplace if the
  // question was asked.
  const fields = html`<label><span>${name}</span><input id="name" required></label>
<p id="question" role="alert" hidden></p>
<script>${globals({ taken })}</script>`;
  return dialogPage(request, fields, NAMING);
}

/**
 * Pressing the button with a name in use shows the question and keeps the dialog open; pressing it
 * again finds the question visible and returns the name. Typing hides it, so another name is
 * checked afresh. The name until now passes unasked, and names are compared exactly, after
 * trimming. The title picks the list from `taken`, so it has to be the same text as there; with a
 * different title nothing is asked.
 */
const NAMING = `
let nameBefore;
function ask() {
  const [, name, title] = getDialogArgument();
  document.title = title;
  nameBefore = name;
  const field = document.getElementById("name");
  field.value = name;
  field.select();
  field.oninput = () => { document.getElementById("question").hidden = true; };
}
function answer(button) {
  const name = document.getElementById("name").value.trim();
  if (wouldReplace(name)) return;
  setDialogReturnValue(name);
  closeDialog(button);
}
// The second time, the person has read the question.
function wouldReplace(name) {
  const [asking, , title] = getDialogArgument();
  const keepsNames = asking.document.getElementById("sNameFav"); // a new report of a dashboard replaces none
  const line = document.getElementById("question");
  const { names = [], question } = taken[title] ?? {};
  if (!line.hidden || !keepsNames || name === nameBefore || !names.includes(name)) return false;
  line.textContent = question;
  line.hidden = false;
  return true;
}`;
