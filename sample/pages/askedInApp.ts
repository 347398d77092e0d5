/**
 * What the pages of dashboards ask for in the phone app while they are got ready. The app then fetches the answers as
 * files, also for another period: people go on to the next month before its page has asked.
 */

import type { Person } from '../business/people';
import { type Period, periodAt, periodsOf, startOf } from '../business/periods';
import type { Dashboard } from '../dashboards/dashboard';
import { type View, viewOf } from '../dashboards/view';
import { savedWith } from '../designer/design';
import type { PageRequest } from '../server/request';
import { visitorOf } from '../server/visitor';
import { askedStage } from './choicesInApp';

interface Asked {
  form: URLSearchParams;
  /** What the dashboard showed then. */
  period: Period;
  /** How it was designed then. */
  design: unknown;
}

/** By person and dashboard, then by the id under which the page asked. */
const asked = new Map<string, Map<string, Asked>>();
const keyOf = (person: Person, stage: number) => `${person.key} ${stage}`;

/** Only what the app has got ready has its choices in the address. Pages from the device ask for what people choose there. */
export function rememberQuestion(request: PageRequest, dashboard: Dashboard | undefined): void {
  const { form, headers } = request;
  const { stage, choices } = askedStage(headers.referer ?? '');
  if (!dashboard?.asksFreely || stage !== dashboard.key || choices.size === 0) return;
  const { period } = viewOf(dashboard, { ...request, form: choices });
  const key = keyOf(visitorOf(request), dashboard.key);
  const questions = new Map(asked.get(key));
  asked.set(key, questions.set(form.get('pCompId') ?? '', { form, period, design: savedWith(dashboard.key) }));
}

/** The ids under which the page of the dashboard asks. None while nobody knows. */
export function askedFor(person: Person, { key, asksFreely }: Dashboard): string[] {
  const questions = asksFreely ? [...(asked.get(keyOf(person, key)) ?? [])] : [];
  return questions.flatMap(([id, { design }]) => (design === savedWith(key) ? id : []));
}

/** The question as the page asks it for what is chosen. */
export function questionFor({ dashboard, person, period }: View, id: string): URLSearchParams | undefined {
  const known = asked.get(keyOf(person, dashboard.key))?.get(id);
  const pPeriod = known && moved(known.form.get('pPeriod') ?? '', known.period, period);
  return pPeriod ? new URLSearchParams({ ...Object.fromEntries(known.form), pPeriod }) : undefined;
}

/** "4,2024-01-01,2024-03-01" and perhaps single dates, so much later or earlier. Undefined for another kind of periods. */
function moved(dates: string, before: Period, now: Period): string | undefined {
  const [key, first = '', last = first, ...single] = dates.split(',');
  if (before.key !== now.key || Number(key) !== now.key) return undefined;
  const all = periodsOf(now.key);
  const placeOf = ({ from }: Period) => all.findIndex((period) => period.from === from);
  const steps = placeOf(now) - placeOf(before);
  const move = (date: string) => {
    const place = placeOf(periodAt(now.key, date)) + steps;
    return startOf(all[Math.min(Math.max(place, 0), all.length - 1)] ?? now);
  };
  return [key, move(first), move(last), ...new Set(single.map(move))].join();
}
