/** Where the wizard for what a component shows begins. */
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_DIMENSION,
  FT_GAUGE,
  FT_MAP,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_REPORT,
  FT_SPINPERIODO,
} from '../../common/components/componentTypes';
import type { Continuation } from '../dialogs/continuation';
import { getNewEntAna } from '../menus/table/wizard/wizard';

const KIND_OF_REPORT = 0;
const MODEL = 1;
const PERIOD = 2;
const END = 5;

/**
 * Eight types share the step MODEL, while reports and FT_SPINPERIODO have their own. A type that
 * is missing here goes straight to END.
 */
const FIRST_STEPS: Partial<Record<number, number>> = {
  [FT_REPORT]: KIND_OF_REPORT,
  [FT_SPINPERIODO]: PERIOD,
  ...Object.fromEntries(
    [FT_CELDAPLUS, FT_DIMENSION, FT_ANF, FT_PHYS_TABLE, FT_PROGRESSBAR, FT_BANNER, FT_GAUGE, FT_MAP].map((type) => [
      type,
      MODEL,
    ]),
  ),
};

export function getTDWizard(componentType: number, isNew: boolean, continuation: Continuation): void {
  // This has to be ?? and not ||: a report's first step is 0, which || would take for missing and
  // turn into 5.
  const step = FIRST_STEPS[componentType] ?? END;
  getNewEntAna(step, '', componentType, isNew, continuation);
}
