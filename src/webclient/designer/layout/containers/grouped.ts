import type { StagePage } from '../../../../page';
import {
  FT_ANF,
  FT_CHART,
  FT_GROUP,
  FT_PHYS_TABLE,
  FT_SLIDE,
  LAST_PIVOT_TABLE,
} from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import { numberIn, typeIn } from '../components';
import { isDashboardLayout } from '../mode';

/** Whether an element is a group or a slide show, or belongs to one. */
export function isInGroup(element: HTMLElement | null | undefined): boolean {
  const { INFO } = (window as unknown as StagePage).aCompsInfo ?? {};
  if (!element || !INFO) return false;
  const component = getFT_Component(element.id);
  const type = typeIn(component);
  if (isDashboardLayout() && [FT_GROUP, FT_SLIDE].includes(type)) return true;
  const isChart = type === FT_CHART;
  const group = INFO[isChart ? tableOf(component) : component]?.objectdata;
  if (!group) return false;
  const isGrouped = isChart ? group.sGroup?.includes('_GPOSEP_') : group.sGroup;
  return Boolean(isGrouped || element.dataset.slide);
}

/** The table of a chart, which knows the group of both. */
function tableOf(chart: string): string {
  const number = numberIn(chart);
  return number > LAST_PIVOT_TABLE ? `${FT_PHYS_TABLE}_${number - LAST_PIVOT_TABLE}` : `${FT_ANF}_${number}`;
}
