/** What the phone app keeps besides a dashboard: the answers to the questions that it asks for itself when it opens. */
import { sales } from '../business/cube';
import type { Person } from '../business/people';
import { periodsOf, startOf } from '../business/periods';
import { latitude, longitude } from '../business/places';
import type { Dashboard, PageQuestion } from '../dashboards/dashboard';
import { monthsShown } from '../dashboards/periodRange';
import { stepsOf } from '../dashboards/periodSteps';
import { type View, viewOf } from '../dashboards/view';
import { type Answer, notFound, type PageRequest } from '../server/request';
import { askedFor, questionFor, rememberQuestion } from './askedInApp';
import { dashboardOffered, deviceFolder } from './catalogue';
import { withChoices } from './choicesInApp';
import { dataPage } from './data';
import { storedMapsOf } from './storedMap';

/** The client numbers its questions; filters ask by their own ids. */
const QUESTION = /^(GC|DIM)([1-9])$/;

/** Leads from the files to the client. */
const ROOT = '../../../../';

export function answerData(request: PageRequest): Answer {
  rememberQuestion(request, dashboardOffered(request, Number(request.form.get('pStageKey'))));
  return dataPage(request);
}

/** Their addresses. */
export function dataFilesOf(dashboard: Dashboard, person: Person): string[] {
  const { key, components, worksOffline, questions } = dashboard;
  const count = questions?.length ?? (worksOffline || monthCounts(dashboard).length > 1 ? 2 : 1);
  const groups = Array.from({ length: count + (hasStreetMap(dashboard) ? 1 : 0) }, (_, index) => `GC${index + 1}`);
  const filters = worksOffline ? components.flatMap(({ id }) => (id.startsWith('DIM') ? id : [])) : [];
  const known = askedFor(person, dashboard);
  const data = (known.length > 0 ? known : [...groups, ...filters]).map(
    (id) => `${deviceFolder(person)}/appcache_data_frameAppCache${key}_${id}.html`,
  );
  return [...data, ...storedMapsOf(dashboard, person)];
}

export function dataOnDevice(request: PageRequest): Answer {
  const { stage, component = '' } = request.parts;
  const dashboard = dashboardOffered(request, Number(stage));
  const [, kind, number] = QUESTION.exec(component) ?? [];
  if (!dashboard || !kind) return notFound;
  const view = viewOf(dashboard, withChoices(request));
  const known = questionFor(view, component);
  if (known) return dataPage({ ...request, form: known }, ROOT);
  const question = kind === 'GC' ? questionIn(view, Number(number)) : undefined;
  const dates = question ? datesAsked(view, question) : datesOf(view, Number(number));
  const form = new URLSearchParams({
    pCompId: component,
    pDims: (question?.dimensions ?? sales.dimensions).map(({ key }) => key).join(),
    pInds: sales.indicators.map(({ key }) => key).join(),
    pPeriod: [view.period.key, ...(kind === 'DIM' ? [view.date, view.date] : dates)].join(),
    pAtribs: hasStreetMap(dashboard) ? [longitude, latitude].join() : '',
    pFilters: dashboard.worksOffline ? '' : view.filter, // the others open anew for every choice
  });
  return dataPage({ ...request, form }, ROOT);
}

/** Maps ask for themselves, as they need to know where members are. */
function hasStreetMap({ components }: Dashboard): boolean {
  return components.some(({ isStreetMap }) => isStreetMap);
}

/** The page groups its questions in another way once there is a filter: then each answer, which is small, has it all. */
function questionIn({ dashboard: { questions }, filter }: View, number: number): PageQuestion | undefined {
  if (!questions || !filter) return questions?.[number - 1];
  return { dimensions: sales.dimensions, months: questions.flatMap(({ months }) => months) };
}

function datesAsked({ period }: View, { months }: PageQuestion): string[] {
  const asked = periodsOf(period.key).filter(({ from }) => months.includes(from - period.from));
  const dates = asked.map(startOf);
  return [dates[0] ?? '', dates.at(-1) ?? '', ...dates];
}

/** First and last date, and each one between where there are several. */
function datesOf(view: View, group: number): string[] {
  const counts = monthCounts(view.dashboard);
  const kept = stepsOf(view).filter(({ isInPage }) => isInPage).length;
  const count = view.dashboard.worksOffline ? kept : (counts[group - 1] ?? 1);
  const dates = monthsShown(view, count).dates.split(',');
  return [dates[0] ?? '', dates.at(-1) ?? '', ...(count > 1 ? dates : [])];
}

/** Components that show as many months ask together. */
function monthCounts({ components }: Dashboard): number[] {
  return [...new Set(components.filter(({ showsData }) => showsData).flatMap(({ months = [1] }) => months))];
}
