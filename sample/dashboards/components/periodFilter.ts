import { endOf, endsOf, type Period, periodsOf, startOf } from '../../business/periods';
import { call, Finished, globals, html, lines } from '../../server/markup';
import { type Box, type Component, heightOfFilter, type Place, styleOf } from '../dashboard';
import { nameBy } from '../periodFormat';
import { stepsOf } from '../periodSteps';
import type { View } from '../view';

const PARAMETER = 'paramDate_1';
const END_PARAMETER = 'paramDateR_1';

interface Look {
  /** How it writes periods, "mmmm yyyy"; empty for the usual way. */
  format?: string;
  height?: number;
}

/**
 * The month or year that a dashboard shows, with a step back, a step forward and a list of all that have data. Where there
 * are several, they show the same one. On a dashboard that shows a range there is one for its start and one for its end.
 */
export function periodFilter(place: Place & Partial<Box>, number = 1, look: Look = {}): Component {
  return {
    id: `DFI_${number}`,
    filters: PARAMETER,
    markup: (view) =>
      html`${partsOf(view, place, number).map((part) => html`${controls(view, part, look)}${list(view, part, look)}`)}`,
    inputs: ({ date, period, dashboard }) => ({
      [PARAMETER]: date,
      ...(dashboard.showsRange && { [END_PARAMETER]: startOf(endsOf(period)[1]) }),
      [`${PARAMETER}_PK`]: String(period.key),
      [`Vis${PARAMETER}_${dashboard.key}`]: 'hidden',
    }),
    afterMarkup: (view) => steps(view, look),
    refill: (view) => refill(view, partsOf(view, place, number), look),
  };
}

interface Part {
  /** "DFI_1", or "DFR_1" for the end of a range. */
  id: string;
  parameter: string;
  place: Place & Partial<Box>;
  period: Period;
}

function partsOf({ period, dashboard }: View, place: Place & Partial<Box>, number: number): Part[] {
  const start = { id: `DFI_${number}`, parameter: PARAMETER, place, period };
  if (!dashboard.showsRange) return [start];
  const [first, last] = endsOf(period);
  const width = (place.width ?? 180) / 2;
  return [
    { ...start, place: { ...place, width }, period: first },
    {
      id: `DFR_${number}`,
      parameter: END_PARAMETER,
      place: { ...place, left: place.left + width, width },
      period: last,
    },
  ];
}

function controls({ language, dashboard }: View, { id, parameter, place, period }: Part, look: Look): Finished {
  const date = startOf(period);
  const name = nameBy(look.format, period, language.texts);
  const event = new Finished('event');
  const calendar = { middle: place.left + 148, top: place.top + 34 };
  const menu = call('DFMenu', event, date, calendar.middle, calendar.top, parameter, period.key, 0, '4,5', '', 2);
  return html`
<div id="${id}" class="period" onmousemove="ShowTBPeriod(event)" onmouseout="SetTimerRemoveChild_oDivTB()" dftype="0" dfdesigntmplkey="1" dfparamdatedesc="${name}" dfparamdateinitial="${date}" style="${styleOf(place)}${heightOfFilter(look.height)};anchor-name:--${id}">
 ${button(`${id}_LB`, ['‹', language.texts[111]], neighbour(period, -1), parameter)}
 ${dashboard.worksOffline ? html`<span id="${id}_LBL" onclick="${menu.text}">${name}</span>` : html`<button type="button" id="${id}_LBL" popovertarget="${id}_list">${name}</button>`}
 ${button(`${id}_RB`, ['›', language.texts[112]], neighbour(period, 1), parameter)}
</div>`;
}

/** On a dashboard that people take along, the client's own menu takes its place: a phone has its own way to pick a month. */
function list({ language, dashboard }: View, { id, parameter, period }: Part, look: Look): Finished {
  if (dashboard.worksOffline) return html``;
  const cells = periodsOf(period.key).map((each) => {
    const choose = call('SetDataDate', startOf(each), parameter);
    const mark = each.from === period.from ? html` aria-current="date" tabindex="0" autofocus` : '';
    return html`<td onclick="${choose.text}"${mark}>${nameBy(look.format, each, language.texts)}</td>`;
  });
  const rows = Array.from({ length: Math.ceil(cells.length / 4) }, (_, row) => cells.slice(row * 4, row * 4 + 4));
  return html`<div id="${id}_list" class="periods" style="position-anchor:--${id}" popover onclick="this.hidePopover()"><table role="grid">${rows.map((row) => html`<tr>${row}</tr>`)}</table></div>`;
}

function button(
  id: string,
  [sign, name]: readonly [sign: string, name?: string],
  target: Period | undefined,
  parameter: string,
): Finished {
  if (!target) return html`<span id="${id}" aria-disabled="true" aria-label="${name}">${sign}</span>`;
  return html`<span id="${id}" title="${name}" aria-label="${name}" onclick="${call('SetDataDate', startOf(target), parameter).text}">${sign}</span>`;
}

function neighbour(period: Period, step: number): Period | undefined {
  const periods = periodsOf(period.key);
  return periods[periods.findIndex(({ from }) => from === period.from) + step];
}

function steps(view: View, look: Look): Finished {
  return lines(
    stepsOf(view).map(({ move, period, isInPage }) => {
      const name = nameBy(look.format, period, view.language.texts);
      return call('AddParamDateMove', 1, move, startOf(period), name, period.key, !isInPage, endOf(period));
    }),
  );
}

/** Replaces the controls; the client's memory of the steps goes too, for they are counted from the shown period. */
function refill(view: View, parts: readonly Part[], look: Look): Finished {
  return lines([
    call('UpdateValue', `${PARAMETER}_PK`, String(view.period.key)),
    ...parts.flatMap((part) => [
      call('UpdateValue', part.parameter, startOf(part.period)),
      call('UpdateOuterHtml', part.id, controls(view, part, look).text),
      call('UpdateOuterHtml', `${part.id}_list`, list(view, part, look).text),
    ]),
    globals({ 'aParamDates[1]': null }),
    steps(view, look),
  ]);
}
