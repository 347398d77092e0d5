/** The dialog that leads through the steps to a new analysis, and what comes out of them. */
import { dimensionWith, indicatorWith, sales } from '../../business/cube';
import { periodAt, startOf } from '../../business/periods';
import { languageOf } from '../../server/language';
import { Finished, html } from '../../server/markup';
import type { Answer, PageRequest } from '../../server/request';
import { defined } from '../analysis/asked';
import { analysisFramesPage } from '../analysis/frames';
import { receivedPage } from '../received';
import { reportFramesPage } from '../reports/frames';
import { type Chosen, chosenIn, keysIn } from './stepPage';

/** Shows the steps one after the other, and answers with the analysis. The server makes that of what was chosen. */
export function newAnalysisWizard(request: PageRequest): Finished {
  // This is the last request of `DRIVER`, sent when it reaches step 5. The answer is bare text,
  // the model's key, a comma and the definition, which the driver returns as the dialog's value.
  if (request.method === 'POST') return new Finished(`${sales.key},${definitionOf(chosenIn(request))}`);
  const { code, locale, texts } = languageOf(request);
  // `bAsReport` has to stand before `DRIVER` in the script, which compares it as a text: "1"
  // begins with step 0, the kind of report, and "0" with step 1. The mere presence of `bRep` in
  // the address makes it "1".
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${texts[89]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${code}.js"></script>
<script src="js/dialog.js"></script>
<style>
body { display: flex; flex-direction: column; height: 100dvh; overflow: hidden; }
iframe { flex: 1; width: 100%; transition: opacity 200ms 200ms; }
iframe[aria-busy="true"] { opacity: 0.5; pointer-events: none; }
#wrong { margin: 0; padding: 8px 16px; background: var(--bad-soft); color: var(--bad); }
</style>
<script>const bAsReport = "${request.query.has('bRep') ? 1 : 0}";${new Finished(DRIVER)}</script></head>
<body onload="begin()"><p id="wrong" role="alert" hidden></p><iframe id="step" title="${texts[89]}"></iframe></body></html>`;
}

/** The steps were posted from page to page, in a window of their own. */
export function newAnalysisPage(request: PageRequest): Answer {
  const chosen = chosenIn(request);
  // Here the request goes on untouched, with all that was posted, including fields that `chosenIn`
  // leaves out, such as the name from the last step.
  if (chosen.bGenData === '1') return receivedPage(request);
  const form = new URLSearchParams({ EASMD: `2,${sales.key},${definitionOf(chosen)}` });
  // The pages with frames get a copy of the request whose form holds nothing but `EASMD`, so the
  // fields of the steps don't reach them that way. The original request stays as it was.
  return (chosen.bAsReport === '1' ? reportFramesPage : analysisFramesPage)({ ...request, form });
}

/** Of a report it only says what that is about. */
function definitionOf({ bAsReport, Period, paramDate_1, Dimensions, Indicators }: Chosen): string {
  const period = periodAt(Number(Period), paramDate_1);
  // The same date serves as beginning and end in both kinds of definition, so the result covers a
  // single period.
  const date = startOf(period);
  // With the dimensions "1;0_2;0" and the indicators "3|5", `keysIn` gives 1, 2 and 3, 5. The text
  // then begins `REPDSSxDIM,1_2,3;0_5;0|0|`, followed by the period's key and the date twice. The
  // keys are not looked up in the model here.
  if (bAsReport === '1') {
    const indicators = keysIn(Indicators).map((key) => `${key};0`);
    return `REPDSSxDIM,${keysIn(Dimensions).join('_')},${indicators.join('_')}|0|${period.key}|${date}|${date}`;
  }
  // For an analysis each key is looked up, and one that the model doesn't know is dropped without
  // an error. The order in which people chose is kept.
  return defined(
    keysIn(Dimensions).flatMap((key) => dimensionWith(key) ?? []),
    keysIn(Indicators).flatMap((key) => indicatorWith(key) ?? []),
    { nPeriodKey: period.key, oFI: date, oFF: date },
  );
}

/** A step hands over its answer, then it closes. Without an answer the person has given up. */
const DRIVER = `
const FINISHED = 5;
const LISTS = { 3: "Dimensions", 4: "Indicators" };
const chosen = {};
let shown = 0;
let answered;
function begin() {
  document.title = getDialogArgument()?.[0] || document.title;
  go(bAsReport === "1" ? 0 : 1);
}
async function go(step) {
  const frame = document.getElementById("step");
  frame.ariaBusy = "true";
  try {
    const address = "new_ent_ana_" + step + ".php?" +
      new URLSearchParams({ sReportType: 0, bAsReport, bShowBtBack: bAsReport, ...chosen, bAsModal: 1 });
    if (step === FINISHED) {
      const definition = await received("neweaswiz.php", { method: "POST", body: new URLSearchParams({ ...chosen, bAsReport, bAsModal: 1 }) });
      setDialogReturnValue(definition);
      closeDialog();
      return;
    }
    await received(address);
    shown = step;
    frame.onload = () => { frame.ariaBusy = "false"; };
    frame.src = address;
    document.getElementById("wrong").hidden = true;
  } catch {
    frame.ariaBusy = "false";
    Object.assign(document.getElementById("wrong"), { hidden: false, textContent: ML[785] });
  }
  answered = undefined;
  _dlgCallback = take;
  objWDDialog = { close: end };
}
async function received(address, options) {
  const answer = await fetch(address, options);
  if (!answer.ok) throw new Error(answer.status);
  return answer.text();
}
function take(answer) {
  const [next, query] = answer.split("_XWSepModal_");
  for (const field of query.split("&")) {
    const end = field.indexOf("=");
    chosen[field.slice(0, end)] = field.slice(end + 1);
  }
  const page = document.getElementById("step").contentWindow;
  if (LISTS[shown]) chosen[LISTS[shown]] = page.getSelectedValues(true, "|"); // also on the way back
  answered = Number(next);
}
function end() {
  objWDDialog = null;
  if (answered === undefined) closeDialog();
  else go(answered);
}`;
