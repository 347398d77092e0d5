/** What each step to a new analysis asks for. */
import { sales } from '../../business/cube';
import { MONTHLY, periodAt, startOf, today } from '../../business/periods';
import { type Language, languageOf, translated } from '../../server/language';
import { type Finished, globals, html, lines } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { cubeCatalogue } from '../catalogue';
import { chosenIn, keysIn, stepPage } from './stepPage';

/** All reports of this server are about its one model. */
export function reportTypePage(request: PageRequest): Finished {
  const { 169: model } = languageOf(request).texts;
  // Both `sReportType` and `bShowBtBack` are named in the content, so `stepPage` leaves them out
  // of its hidden fields and carries the other ten of `FIELDS`. Without a `back`, the button for
  // it stays hidden.
  return stepPage(request, {
    number: 0,
    script: 'newAnalysisReportType',
    forward: 'OnOk()',
    next: 'new_ent_ana_1.php',
    content: html`
<label><span id="lbCube"></span><select id="sReportType" name="sReportType"><option value="0">${model}</option></select></label>
<input type="hidden" name="bShowBtBack" value="1">`,
  });
}

export function modelPage(request: PageRequest): Finished {
  const language = languageOf(request);
  // When the steps are posted and not driven, Back ignores `OnPrevious()` and submits the form to
  // the page numbered one lower, here `new_ent_ana_0.php`.
  return stepPage(request, {
    number: 1,
    script: 'newAnalysisModel',
    forward: 'OnOk()',
    back: 'OnPrevious()',
    next: 'new_ent_ana_2.php',
    content: html`
<label><span id="lbCube"></span><select id="Cube" name="Cube"><option value="${sales.key}">${translated(sales.name, language)}</option></select></label>`,
  });
}

export function periodPage(request: PageRequest): Finished {
  const { Cube, Period, paramDate_1 } = chosenIn(request);
  // Without an earlier choice, the date is the start of the month that today falls in.
  const date = paramDate_1 || startOf(periodAt(MONTHLY, today));
  // The comma in `check` throws away what `OnNext(true)` returns, so it is called for its effects
  // and the form is posted. An empty `Period` counts as 0 and so gives way to `MONTHLY`. A date
  // that begins with a digit loses its dashes, "2024-03-01" becoming "20240301", and anything else
  // passes unchanged. `paramDate_1` is named in the content, so `stepPage` adds no hidden field
  // with the earlier date.
  return stepPage(request, {
    number: 2,
    script: 'newAnalysisPeriod',
    next: 'new_ent_ana_3.php',
    forward: 'OnNext(false)',
    back: 'OnPrevious()',
    check: '(OnNext(true), true)',
    start: `Start(${Number(Cube)}, ${Number(Period) || MONTHLY})`,
    values: lines([cubeCatalogue(), globals({ aCubeIds: [sales.key], aCubeTypes: [0] })]),
    content: html`
<label><span id="lbPeriod"></span><select id="Period" name="Period" onchange="GetFormatSelected()"></select></label>
<label><span>${languageOf(request).texts[301]}</span><i id="realDate1" hidden>${/^\d/.test(date) ? date.replaceAll('-', '') : date}</i>
<input id="Date1" readonly onclick="showPopMenuEAS(1, event)"></label>
<input type="hidden" id="paramDate_1" name="paramDate_1">`,
  });
}

export function dimensionsPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const [html_Dims, html_Dims_Sel] = options(sales.dimensions, chosenIn(request).Dimensions, language);
  // The number does more than pick the title: for 3, `back()` in `stepPage` first stores the
  // picked keys in the form's `Dimensions`, and for 4 in `Indicators`, so that they survive a step
  // back.
  return stepPage(request, {
    number: 3,
    script: 'newAnalysisDimensions',
    next: 'new_ent_ana_4.php',
    forward: 'OnNext()',
    back: 'OnPrevious()',
    check: 'On_Ok()',
    values: globals({ html_Dims, html_Dims_Sel }),
    content: lists(language),
  });
}

export function indicatorsPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { Indicators, bGenData } = chosenIn(request);
  const [html_Inds, html_Inds_Sel] = options(sales.indicators, Indicators, language);
  // With `bGenData` at 1 another step follows that asks for a name; otherwise this is the last
  // one. In `check`, the window is maximized only after `On_Ok()` has agreed, and the comma makes
  // the result true whatever `maximizeWindow()` returns.
  return stepPage(request, {
    number: 4,
    script: 'newAnalysisIndicators',
    further: 'OnOk(true)',
    next: bGenData === '1' ? 'new_ent_ana_5.php' : 'new_ent_ana_end.php',
    forward: 'OnOk(false)',
    back: 'OnPrevious()',
    check: 'On_Ok() && (maximizeWindow(), true)',
    values: globals({ html_Inds, html_Inds_Sel }),
    content: lists(language),
  });
}

export function resultNamePage(request: PageRequest): Finished {
  // `paramName` is not among the fields that `chosenIn` keeps, so it reaches the page it is posted
  // to and is not carried on from there.
  return stepPage(request, {
    number: 5,
    script: 'newAnalysisName',
    next: 'new_ent_ana_end.php',
    forward: 'OnOk(false)',
    back: 'OnPrevious()',
    check: 'On_Ok() && (maximizeWindow(), true)',
    content: html`<label><span id="lbName"></span><input id="paramName" name="paramName"></label>`,
  });
}

function lists({ texts }: Language): Finished {
  const { 233: search } = texts;
  // None of these controls has a name, so they are not posted themselves, and `stepPage` still
  // writes the hidden fields `Dimensions` and `Indicators` that hold the choice.
  return html`
<div class="listTools"><input type="search" id="filter_dims" placeholder="${search}" aria-label="${search}" onkeypress="check_keypress(event)">
<button type="button" id="up_column" aria-label="↑">↑</button><button type="button" id="down_column" aria-label="↓">↓</button></div>
<div id="Columns"></div>`;
}

/** All of them, and those that are chosen in their order. */
function options(
  items: readonly { key: number; name: string }[],
  chosen: string,
  language: Language,
): [all: string, chosen: string] {
  const option = ({ key, name }: { key: number; name: string }) =>
    html`<option value="${key}">${translated(name, language)}</option>`.text;
  // Goes through the chosen keys and not through the items, because the order of choice has to be
  // kept: "3|1" gives item 3, then item 1. A key that no item has yields an empty list, which
  // `flatMap` drops.
  const selected = keysIn(chosen).flatMap((key) => items.find((item) => item.key === key) ?? []);
  return [items.map(option).join(''), selected.map(option).join('')];
}
