/** The component for which others are chosen. One that is still being made is known by its type alone. */
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_GAUGE,
  FT_MAP,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
} from '../../common/components/componentTypes';
import { getFT_Component } from '../../common/components/designedIds';
import { numberIn, typeIn } from '../layout/components';

export interface Actor {
  id: string;
  type: number;
  number: number;
  isNew: boolean;
  /** In the dashboard's own choice of filters there is none. */
  element: Element | null;
}

/** Behind all others. */
const NUMBER_OF_NEW = 99999;
/** The dashboard as a whole. */
const DASHBOARD = '150_1';

const SHOWS_DATA = [FT_ANF, FT_CELDAPLUS, FT_PHYS_TABLE, FT_PROGRESSBAR, FT_BANNER, FT_GAUGE, FT_MAP];

export function actorOf(component: Element | number | string | null): Actor {
  if (component === null) return described(DASHBOARD, null);
  if (typeof component === 'object') return described(getFT_Component(component.id), component);
  return { ...described(`${component}_${NUMBER_OF_NEW}`, null), isNew: true };
}

/** Data are filtered; everything else filters them, or acts on them. */
export function showsData({ type }: Actor): boolean {
  return SHOWS_DATA.includes(type);
}

function described(id: string, element: Element | null): Actor {
  return { id, type: typeIn(id), number: numberIn(id), isNew: false, element };
}
