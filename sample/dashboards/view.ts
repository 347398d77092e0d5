/** What one person sees of a dashboard: language, period and filters, read from the stage form that the client posts. */
import { type Dimension, sales } from '../business/cube';
import { dimensionsIn, plainFilter } from '../business/filter';
import { MONTHLY, type Period, periodAt, startOf, today } from '../business/periods';
import { type Language, languageOf, translated } from '../server/language';
import type { PageRequest } from '../server/request';
import type { Dashboard } from './dashboard';
import { type Choice, readLink } from './link';

export interface View {
  dashboard: Dashboard;
  language: Language;
  period: Period;
  /** The dates of the period, as the client writes a period of its own. */
  date: string;
  /** What is chosen in each dimension, by its key. */
  choices: ReadonlyMap<number, Choice>;
  /** All choices in one filter text, and the keys of the dimensions in it. */
  filter: string;
  levels: string;
  form: URLSearchParams;
}

export function viewOf(dashboard: Dashboard, request: PageRequest): View {
  const { form } = request;
  const language = languageOf(request);
  const link = readLink(form.get('FILTERS') ?? '');
  const posted = periodAt(Number(form.get('paramDate_1_PK') ?? MONTHLY), form.get('paramDate_1') ?? today);
  const period = link.period ?? posted;
  const choices = new Map(
    sales.dimensions.map((dimension) => {
      const filter = plainFilter(form.get(inputOf(dimension)) ?? '');
      const description = form.get(`Desc${inputOf(dimension)}`) ?? '';
      const choice = link.choices.get(dimension.key) ?? { filter, description };
      return [dimension.key, choice.filter ? choice : { filter: '', description: everyOne(dimension, language) }];
    }),
  );
  const filter = Array.from(choices.values(), (choice) => choice.filter)
    .filter(Boolean)
    .join(' AND ');
  const levels = dimensionsIn(filter).join();
  return { dashboard, language, period, date: startOf(period), choices, filter, levels, form };
}

/** Name of the form's input that holds the filter of a dimension. */
export function inputOf({ key }: Dimension): string {
  return `paramDim_${sales.key}_${key}`;
}

/** "All - Product": what a filter says while it lets everything through. */
export function everyOne({ name }: Dimension, language: Language): string {
  return `${language.texts[333]} - ${translated(name, language)}`;
}
