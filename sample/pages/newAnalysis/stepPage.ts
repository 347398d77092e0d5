/** The pages that lead to a new analysis, one question each. What was chosen before goes along in hidden fields. */
import { languageOf } from '../../server/language';
import { Finished, globals, html, lines } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { phraseTable } from '../catalogue';

export interface Step {
  number: 0 | 1 | 2 | 3 | 4 | 5;
  /** The client's script for it. */
  script: string;
  /** The fields that the person fills here; all others are hidden. */
  content: Finished;
  values?: Finished;
  /** Runs when the page has loaded. */
  start?: string;
  /** What OK and Back do while another page drives the steps. */
  forward: string;
  back?: string;
  /** Goes on to another model. Only some components have this button. */
  further?: string;
  /** Whether the form may be posted; it leads to `next`. */
  check?: string;
  next?: string;
}

const FIELDS = {
  bAsModal: '0',
  bAsReport: '0',
  sReportType: '0',
  bShowBtBack: '0',
  bGenData: '0',
  Cube: '',
  Period: '',
  paramDate_1: '',
  Dimensions: '',
  DimsNames: '',
  Indicators: '',
  IndsNames: '',
};
export type Chosen = typeof FIELDS;

/** Dashboards post their own form to the first step, so only forms of these pages count. */
export function chosenIn({ query, form }: PageRequest): Chosen {
  const sent = Object.fromEntries(form.has('bAsModal') ? form : query);
  return Object.fromEntries(Object.entries(FIELDS).map(([name, usual]) => [name, sent[name] ?? usual])) as Chosen;
}

/** Lists come as "1|2" from a step that was driven, and as "1;0_2;0" from one that was posted. */
export function keysIn(list: string): number[] {
  return list
    .split(/;0_?|\|/)
    .filter(Boolean)
    .map(Number);
}

export function stepPage(request: PageRequest, step: Step): Finished {
  const language = languageOf(request);
  const chosen = chosenIn(request);
  const shown = new Set(Array.from(step.content.text.matchAll(/name="(\w+)"/g), ([, name]) => name));
  const hidden = Object.entries(chosen).filter(([name]) => !shown.has(name));
  const saysMore = step.number > 0 && step.number < 5 ? true : undefined; // the others have one text for all
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${language.texts[89]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/${step.script}.js"></script>
<script>${lines([phraseTable(language), globals(whatFor(request)), step.values])}
${new Finished(script(step))}</script></head>
<body class="wizard" onload="${step.start ?? 'Start()'}">
<form id="New_Ent_Ana" name="New_Ent_Ana" method="post" action="${step.next ?? ''}" onsubmit="forward(event)">
${hidden.map(([name, value]) => html`<input type="hidden" id="${name}" name="${name}" value="${value}">`)}
<main id="id_Step1"><header id="divHS">${saysMore && html`<span id="lbModule"></span>`}<h1 id="lbStep"></h1></header>
${step.content}
${saysMore && html`<p id="lbComent"></p>`}</main>
<footer id="tbButtons"><button type="button" id="botBack" onclick="back()" ${step.back ? '' : 'hidden'}></button>
<button type="button" id="botCancel" onclick="cerrar()"></button>
${step.further && html`<button type="button" id="botNext" onclick="${step.further}" hidden></button>`}
<button type="submit" id="botOK"></button></footer>
</form></body></html>`;
}

/** A dashboard's component may need more than one round: the designer tells what came before. */
function whatFor({ query }: PageRequest) {
  const sCompType = query.get('sCompType') ?? '';
  const bHavePreviousInds = sCompType !== '' && Boolean(query.get('Indicators'));
  return { sCompType, bDivisor: query.get('bDivisor') === '1', bHavePreviousInds };
}

function script({ number, forward, back = '', check = 'true' }: Step): string {
  return `
const isDriven = () => document.getElementById("bAsModal").value === "1";
function forward(event) {
  if (isDriven()) { event.preventDefault(); ${forward}; }
  else if (!(${check})) event.preventDefault();
}
function back() {
  if (isDriven()) { ${back}; return; }
  const form = document.forms.New_Ent_Ana;
  const list = ${number === 3 ? 'form.Dimensions' : number === 4 ? 'form.Indicators' : 'null'};
  if (list) list.value = getSelectedValues(true, "|");
  form.action = "new_ent_ana_${number - 1}.php";
  form.submit();
}`;
}
