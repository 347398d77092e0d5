/** The components of the dashboard that can be chosen for another one, each with what people know it by. */
import type { DesignerPage } from '../../../page';
import { page } from '../../../page';
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_CHART,
  FT_DIMENSION,
  FT_ENLAZADOR,
  FT_GAUGE,
  FT_MAP,
  FT_OPERANDO,
  FT_OPERANDO_DIVISOR,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_SPINPERIODO,
  FT_TEXT,
} from '../../common/components/componentTypes';
import { textOf } from '../../common/elements';
import '../../common/texts/table';
import { PLACES } from '../../common/components/componentSettings';
import { numberIn, settingsOf, typeIn } from '../layout/components';
import type { Actor } from './actor';
import { dimensionsOf } from './dimensions';
import type { Question } from './question';

const designer = window as unknown as DesignerPage;

export interface Candidate {
  key: string;
  label: string;
}

/** The dashboard's own filters, which pop up. */
const FT_DIM_GLOBAL = 333;

export function candidatesFor(actor: Actor, question: Question): Candidate[] {
  if (actor.type === FT_DIMENSION && question.offer === 'ownList') return elementsOf(actor);
  if (actor.type === FT_DIMENSION && question.offer === 'dimensions') return otherDimensions(actor);
  const ids = (designer.aCompsStg ?? []).filter((id) => id !== actor.id);
  const [popUpFilters] = ids.filter((id) => typeIn(id) === FT_DIM_GLOBAL);
  return ids.flatMap((id) => {
    const type = typeIn(id);
    if (type === FT_DIM_GLOBAL && id !== popUpFilters) return [];
    const candidate = CANDIDATES[type];
    return candidate?.isOffered({ actor, question, id }) ? { key: id, label: candidate.label(id) } : [];
  });
}

interface Offered {
  actor: Actor;
  question: Question;
  id: string;
}

const withData = ({ question }: Offered): boolean => question.offersData;
const withFilters = ({ question }: Offered): boolean => question.offersFilters;

/** Filters narrow those that come after them. */
const narrows = ({ actor, id }: Offered, type: number): boolean => actor.type === type && actor.number < numberIn(id);

/** Its name, or else its type and number. */
const named =
  (places: { readonly name: number }, type: () => string) =>
  (id: string): string => {
    const { name } = settingsOf(id, places);
    return name ? escaped(String(name)) : `${type()}_${numberIn(id)}`;
  };
const numbered =
  (type: () => string) =>
  (id: string): string =>
    `${type()}_${numberIn(id)}`;

const CANDIDATES: Readonly<
  Record<number, { isOffered: (offered: Offered) => boolean; label: (id: string) => string }>
> = {
  [FT_DIM_GLOBAL]: {
    isOffered: ({ question }) => question.offer === 'dashboardFilters',
    label: () => page.ML.pop_filters,
  },
  [FT_SPINPERIODO]: {
    isOffered: (offered) =>
      withFilters(offered) || offered.question.offer === 'periodFilters' || narrows(offered, FT_SPINPERIODO),
    label: numbered(() => page.ML[756]),
  },
  [FT_DIMENSION]: {
    isOffered: (offered) =>
      withFilters(offered) ||
      offered.question.offer === 'dashboardFilters' ||
      offered.actor.type === FT_SPINPERIODO ||
      narrows(offered, FT_DIMENSION),
    label: nameOfFilter,
  },
  [FT_ANF]: {
    isOffered: (offered) =>
      withData(offered) || ['tables', 'dynamicTables'].includes(offered.question.offer) || sharesCube(offered),
    label: named(PLACES.table, () => page.ML.Dynamic_Table),
  },
  [FT_PHYS_TABLE]: {
    isOffered: (offered) => withData(offered) || offered.question.offer === 'tables',
    label: named(PLACES.table, () => page.ML.Table),
  },
  [FT_CELDAPLUS]: {
    isOffered: (offered) =>
      withData(offered) || (offered.actor.type === FT_CELDAPLUS && offered.question.offer === 'ownList'),
    label: named(PLACES.value, () => page.ML.Plus_Cell),
  },
  [FT_PROGRESSBAR]: { isOffered: withData, label: named(PLACES.progressBar, () => page.ML.Progress_Bar) },
  [FT_GAUGE]: { isOffered: withData, label: named(PLACES.gauge, () => page.ML.Gauge) },
  [FT_MAP]: { isOffered: withData, label: numbered(() => page.ML.Map) },
  [FT_CHART]: { isOffered: withData, label: numbered(() => page.ML.Chart) },
  [FT_OPERANDO]: { isOffered: withFilters, label: numbered(() => page.ML[539]) },
  [FT_OPERANDO_DIVISOR]: { isOffered: withFilters, label: numbered(() => page.ML[540]) },
  [FT_ENLAZADOR]: { isOffered: withData, label: numbered(() => page.ML[713]) },
  [FT_BANNER]: { isOffered: withData, label: numbered(() => page.ML.Banner) },
  [FT_TEXT]: { isOffered: ({ actor }) => actor.type === FT_DIMENSION, label: numbered(() => page.ML[715]) },
};

function sharesCube({ actor, question, id }: Offered): boolean {
  const cube = Number(settingsOf(id, PLACES.table).cube);
  return [FT_CELDAPLUS, FT_ANF].includes(actor.type) && cube > 0 && cube === Number(question.cube);
}

/** Behind " - ", the filter shows the name of its dimension. */
function nameOfFilter(id: string): string {
  const shown = textOf(`DIM${numberIn(id)}_MD_N`);
  const name = shown.slice(shown.indexOf(' - ') + ' - '.length);
  return shown.includes(' - ') ? `${page.ML[757]} ${escaped(name)}` : `${page.ML[757]}_${numberIn(id)}`;
}

function elementsOf({ id }: Actor): Candidate[] {
  const pairs = (designer.aCompsInfo?.SYNC?.[`${id}_All`] ?? []) as readonly (readonly [
    key: unknown,
    label: unknown,
  ])[];
  return pairs.map(([key, label]) => ({ key: String(key), label: String(label) }));
}

function otherDimensions({ id }: Actor): Candidate[] {
  const { cube, dimension: own } = settingsOf(id, PLACES.dimensionFilter);
  return dimensionsOf(cube as number).filter(({ key }) => key !== String(own));
}

/** The page writes the labels as markup. */
function escaped(name: string): string {
  return name.replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('"', '&quot;');
}
