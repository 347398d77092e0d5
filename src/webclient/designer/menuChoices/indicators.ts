/** Wizards that add indicators and periods to a component. */
import { call } from '../../common/attempt';
import { FT_BANNER, FT_PHYS_TABLE } from '../../common/components/componentTypes';
import { isDesigning } from '../../common/pageKind';
import type { Continuation } from '../dialogs/continuation';
import { type Choice, change, changeDesign, designer } from './changeComponent';
import { cubeFor } from './tables';

export const indicators: Readonly<Record<string, Choice>> = {
  ADDDATES: ({ id }) =>
    call(designer, { getPeriodsCols: [FT_PHYS_TABLE, false, '', [callBack_setWDMenuComp_addDates, id]] }),
  ADDINDS: ({ id }) =>
    call(designer, { getNewEntAna: [1, 'ADDINDS', FT_PHYS_TABLE, false, [callBack_setWDMenuComp_addIndStd, id]] }),
  ADDINDSBAN: ({ id }) =>
    call(designer, {
      getTDWizard: [FT_BANNER, false, [cb_getTDWizard_ADDINDSBAN_setWDMenuComp_wdDefinitions, id]],
    }),
  /** The table has a cube, and the wizard starts with its indicators. */
  ADDINDSTD: (component) =>
    call(designer, {
      getNewEntAna: [
        ...([4, `ADDINDSTD_Cube=${cubeFor(component)}`, FT_PHYS_TABLE, false] as const),
        [callBack_setWDMenuComp_addIndStd, component.id],
      ],
    }),
};

export function callBack_setWDMenuComp_addIndStd(answer: string | null, [, component]: Continuation): void {
  add(String(component), 'AddInd', answer);
}

export function callBack_setWDMenuComp_addDates(answer: string | null, [, component]: Continuation): void {
  add(String(component), 'Dates', answer);
}

export function cb_getTDWizard_ADDINDSBAN_setWDMenuComp_wdDefinitions(
  answer: string | null,
  [, component]: Continuation,
): void {
  if (answer) changeDesign(String(component), 'ADDINDSBAN', answer.replaceAll(',', '_#XWComa#_'));
}

function add(id: string, option: string, answer: string | null): void {
  if (!answer) return;
  if (isDesigning()) call(designer, { StgParams: [id, option, answer] });
  else change({ id }, option, answer);
}
