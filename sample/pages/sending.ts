/** Asks whom to send a dashboard to. This server sends no mail: it says what it would send. */
import { dashboardWith } from '../dashboards/dashboardList';
import { languageOf, translated } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';
import { dialogPage } from './dialog';

/**
 * Only builds the form; what happens on answering runs in the browser, in SCRIPT. The subject
 * starts as the dashboard's translated name, and an unknown dashboard leads to an empty name
 * instead of an error.
 */
export function sendingPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const isSpanish = language.locale === 'es';
  const name = translated(dashboardWith(Number(request.query.get('cla_dash')))?.name ?? '', language);
  const [to, subject, sent] = isSpanish
    ? ['Para', 'Asunto', 'El servidor de muestra no envía correo. El de su empresa enviaría ahora el tablero a']
    : ['To', 'Subject', "The sample server sends no mail. Your company's would now send the dashboard to"];
  // SCRIPT finds these elements by the ids "to" and "sent", so both must change together. The
  // message stays hidden until there is an address to put into its b element.
  const fields = html`
<label><span>${to}</span><input type="email" id="to" required></label>
<label><span>${subject}</span><input id="subject" value="${name}"></label>
<p id="sent" role="status" hidden>${sent} <b></b>.</p>`;
  return dialogPage(request, fields, SCRIPT);
}

/**
 * Closing relies on the parent page having objMailDialog. The address is set as textContent, so
 * whatever was typed shows as text and isn't read as markup.
 */
const SCRIPT = `
function ask() { document.getElementById("to").focus(); }
function closeDialog() { parent.objMailDialog.close(); }
function answer() {
  const sent = document.getElementById("sent");
  sent.querySelector("b").textContent = document.getElementById("to").value;
  sent.hidden = false;
}`;
