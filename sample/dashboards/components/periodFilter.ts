import { endOf, nameOf, type Period, periodsOf, startOf } from '../../business/periods';
import { call, Finished, globals, html, lines } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';
import { stepsOf } from '../periodSteps';
import type { View } from '../view';

const PARAMETER = 'paramDate_1';

/**
 * The month or year that a dashboard shows, with a step back, a step forward and a list of all that have data. Where there
 * are several, they show the same one.
 */
export function periodFilter(place: Place, number = 1): Component {
  return {
    id: `DFI_${number}`,
    filters: PARAMETER,
    markup: (view) => html`${controls(view, place, number)}${list(view, number)}`,
    inputs: ({ date, period, dashboard }) => ({
      [PARAMETER]: date,
      [`${PARAMETER}_PK`]: String(period.key),
      [`Vis${PARAMETER}_${dashboard.key}`]: 'hidden',
    }),
    afterMarkup: steps,
    refill: (view) => refill(view, place, number),
  };
}

function controls(view: View, place: Place, number: number): Finished {
  const id = `DFI_${number}`;
  const { date, period, language } = view;
  const name = nameOf(period, language.texts);
  const event = new Finished('event');
  const calendar = { middle: place.left + 148, top: place.top + 34 };
  const menu = call('DFMenu', event, date, calendar.middle, calendar.top, PARAMETER, period.key, 0, '4,5', '', 2);
  return html`
<div id="${id}" class="period" onmousemove="ShowTBPeriod(event)" onmouseout="SetTimerRemoveChild_oDivTB()" dftype="0" dfdesigntmplkey="1" dfparamdatedesc="${name}" dfparamdateinitial="${date}" style="${styleOf(place)};anchor-name:--period${number}">
 ${button(`${id}_LB`, '‹', neighbour(period, -1))}
 ${view.dashboard.worksOffline ? html`<span id="${id}_LBL" onclick="${menu.text}">${name}</span>` : html`<button type="button" id="${id}_LBL" popovertarget="periods${number}">${name}</button>`}
 ${button(`${id}_RB`, '›', neighbour(period, 1))}
</div>`;
}

/** On a dashboard that people take along, the client's own menu takes its place: a phone has its own way to pick a month. */
function list({ period, language, dashboard }: View, number: number): Finished {
  if (dashboard.worksOffline) return html``;
  const cells = periodsOf(period.key).map((each) => {
    const choose = call('SetDataDate', startOf(each), PARAMETER);
    const mark = each.from === period.from ? html` aria-current="date" tabindex="0" autofocus` : '';
    return html`<td onclick="this.closest('[popover]').hidePopover();${choose.text}"${mark}>${nameOf(each, language.texts)}</td>`;
  });
  const rows = Array.from({ length: Math.ceil(cells.length / 4) }, (_, row) => cells.slice(row * 4, row * 4 + 4));
  return html`<div id="periods${number}" class="periods" style="position-anchor:--period${number}" popover><table role="grid">${rows.map((row) => html`<tr>${row}</tr>`)}</table></div>`;
}

function button(id: string, sign: string, target: Period | undefined): Finished {
  if (!target) return html`<span id="${id}" aria-disabled="true">${sign}</span>`;
  return html`<span id="${id}" onclick="${call('SetDataDate', startOf(target), PARAMETER).text}">${sign}</span>`;
}

function neighbour(period: Period, step: number): Period | undefined {
  const periods = periodsOf(period.key);
  return periods[periods.findIndex(({ from }) => from === period.from) + step];
}

function steps(view: View): Finished {
  return lines(
    stepsOf(view).map(({ move, period, isInPage }) => {
      const name = nameOf(period, view.language.texts);
      return call('AddParamDateMove', 1, move, startOf(period), name, period.key, !isInPage, endOf(period));
    }),
  );
}

/** Replaces the controls; the client's memory of the steps goes too, for they are counted from the shown period. */
function refill(view: View, place: Place, number: number): Finished {
  return lines([
    call('UpdateValue', PARAMETER, view.date),
    call('UpdateValue', `${PARAMETER}_PK`, String(view.period.key)),
    call('UpdateOuterHtml', `DFI_${number}`, controls(view, place, number).text),
    call('UpdateOuterHtml', `periods${number}`, list(view, number).text),
    globals({ 'aParamDates[1]': null }),
    steps(view),
  ]);
}
