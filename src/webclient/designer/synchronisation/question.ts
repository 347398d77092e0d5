/** What is chosen for a component depends on its type, and for link buttons on what they do. */

import type { DesignerPage } from '../../../page';
import { PLACES } from '../../common/components/componentSettings';
import { FT_ANF, FT_CELDAPLUS, FT_DIMENSION, FT_ENLAZADOR } from '../../common/components/componentTypes';
import type { Key } from '../../data/catalogue/cubes';
import { propertiesOf, settingsOf } from '../layout/components';
import { type Actor, showsData } from './actor';

const designer = window as unknown as DesignerPage;

/** What is offered besides the components that the actor filters, or that filter it. */
export type Offer =
  'synchronised' | 'ownList' | 'dimensions' | 'periodFilters' | 'tables' | 'dynamicTables' | 'dashboardFilters';

export interface Question {
  offer: Offer;
  /** Components with data are offered; so are filters and operands. */
  offersData: boolean;
  offersFilters: boolean;
  /** Tables of this cube are offered too; -1 for none. */
  cube: Key;
  /** The command that the answer becomes, and what stands before it there. */
  option: string;
  prefix: string;
  /** What was chosen before. Some pages ask for two things. */
  current: unknown;
  second?: unknown;
  /** How the page asks, and what it needs to know besides. */
  kind: number;
  query: string;
}

export interface Asked {
  listId: string;
  mode: number;
  prefix: string;
  option: string;
}

export function questionFor(actor: Actor, { listId, mode, prefix, option }: Asked): Question {
  const question: Question = {
    offer: 'synchronised',
    offersData: !showsData(actor),
    offersFilters: showsData(actor),
    cube: -1,
    option,
    prefix,
    current: designer.aCompsInfo?.SYNC?.[listId] ?? '',
    kind: 0,
    query: '',
  };
  if (!actor.element && !actor.isNew) return { ...question, ...aboutDashboard(prefix, mode) };
  const isOwnList = listId !== actor.id;
  const isKnown = propertiesOf(actor.id).length > 0;
  if (actor.type === FT_CELDAPLUS && isOwnList)
    return { ...question, offer: 'ownList', option: 'GraphCells', offersFilters: false };
  if (actor.type === FT_CELDAPLUS && isKnown)
    return { ...question, cube: settingsOf(actor.id, PLACES.value).cube as Key, offersFilters: false };
  if (actor.type === FT_ANF && isKnown) return { ...question, cube: settingsOf(actor.id, PLACES.table).cube as Key };
  if (actor.type === FT_DIMENSION && isOwnList) return { ...question, offer: 'ownList', option: 'ElemUtil' };
  if (actor.type === FT_DIMENSION && HIERARCHIES[mode])
    return {
      ...question,
      offer: 'dimensions',
      option: HIERARCHIES[mode],
      current: settingsOf(actor.id, PLACES.dimensionFilter).hierarchy,
    };
  if (actor.type === FT_ENLAZADOR && BUTTONS[mode]) return { ...question, ...aboutButton(actor, mode, question) };
  return question;
}

/** Which filters the dashboard has without a connection. */
function aboutDashboard(chosen: string, count: number): Partial<Question> {
  return {
    offer: 'dashboardFilters',
    offersData: false,
    offersFilters: false,
    current: chosen,
    prefix: '',
    kind: 7,
    query: `?type=2&count=${count}`,
  };
}

const HIERARCHIES: Readonly<Record<number, string>> = { 4: 'DimTree', 5: 'DimTreeM' };

interface ButtonQuestion extends Pick<Question, 'offer' | 'kind'> {
  /** Of the button's target: the mode counts from 12. */
  beginning: string;
  query?: string;
  /** The table was chosen before; what comes with it is chosen next. */
  hasNext?: boolean;
  /** The page shows what the button has stored with its kind. */
  hasSecond?: boolean;
}

const BUTTONS: Readonly<Record<number, ButtonQuestion>> = {
  1: { offer: 'periodFilters', kind: 1, beginning: '13_XWSep_', query: '?type=1', hasSecond: true },
  2: { offer: 'tables', kind: 0, beginning: '14_XWSep_0_XWSep_' },
  3: { offer: 'synchronised', kind: 2, beginning: '15_XWSep_', hasSecond: true },
  4: { offer: 'synchronised', kind: 3, beginning: '16_XWSep_', hasSecond: true },
  9: { offer: 'dynamicTables', kind: 5, beginning: '21_XWSep_', hasNext: true },
  10: { offer: 'dynamicTables', kind: 5, beginning: '22_XWSep_0_XWSep_' },
  11: { offer: 'dynamicTables', kind: 5, beginning: '23_XWSep_0_XWSep_' },
  12: { offer: 'dynamicTables', kind: 5, beginning: '24_XWSep_', hasNext: true },
};

function aboutButton({ id }: Actor, mode: number, { current }: Question): Partial<Question> {
  const { offer, kind, beginning, query = '', hasNext, hasSecond } = BUTTONS[mode] as ButtonQuestion;
  const { link: storedKind, target: stored = '' } = settingsOf(id, PLACES.text);
  const isStored = Number(storedKind) === mode + 12;
  const offersAll = offer === 'synchronised';
  return {
    offer,
    kind,
    query,
    prefix: beginning,
    offersData: offersAll,
    offersFilters: offersAll,
    option: hasNext ? String(isStored ? stored : '') : 'ENLCOMP',
    current: isStored ? current : '',
    ...(hasSecond && isStored && { second: stored }),
  };
}
