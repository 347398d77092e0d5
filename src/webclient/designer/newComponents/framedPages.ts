/** Reports and internet addresses show in frames of their own. Dialogs ask for them one after the other. */
import { FT_REPORT, FT_URL } from '../../common/components/componentTypes';
import { getXYCenterDashboard } from '../../common/components/designerComponents';
import type { Continuation } from '../dialogs/continuation';
import { ShowProps } from '../wizards/framedPage';
import { getTDWizard } from '../wizards/indicators';
import { getNameToSave } from '../wizards/reportName';
import { createComponent, oneField } from './sendNewComponent';

const WIDTH = 490;
const HEIGHT = 250;
/** Between the report, its definition and its name. */
const PART = '_XWSepWizard_';
/** What the dialog answers first when the report is to be made now. */
const NEW_REPORT = '-1';

export function addReport(): void {
  askFor(FT_REPORT, cb_ShowProps_REP_mayAddComp_wdDragdropToolbar);
}

export function addInternetAddress(): void {
  askFor(FT_URL, cb_ShowProps_URL_mayAddComp_wdDragdropToolbar);
}

function askFor(type: number, next: Continuation[0]): void {
  const value = [type, ...getXYCenterDashboard(WIDTH, HEIGHT), WIDTH, HEIGHT].join();
  ShowProps(`${type}_`, true, [next, value]);
}

/**
 * Dialogs call these with their answer and the list that begins with the function; someone who cancels adds nothing.
 * The commas of the answer separate fields of the new component, too.
 */
export function cb_ShowProps_REP_mayAddComp_wdDragdropToolbar(properties: string, [, value]: Continuation): void {
  if (properties.split(',')[0] !== NEW_REPORT) {
    createComponent(`${value},${properties}${PART}${PART}`);
    return;
  }
  getTDWizard(FT_REPORT, true, [cb_getTDWizard_REP_mayAddComp_wdDragdropToolbar, value, properties]);
}

/** The new report needs a name, with which it is added. */
export function cb_getTDWizard_REP_mayAddComp_wdDragdropToolbar(
  definition: string,
  [, value, properties]: Continuation,
): void {
  getNameToSave(true, [definition, String(value), String(properties)]);
}

export function cb_ShowProps_URL_mayAddComp_wdDragdropToolbar(address: string, [, value]: Continuation): void {
  createComponent(`${value},${oneField(address)}`);
}

/** Texts and linkers end with what their last dialog has answered; null is no answer. */
export function AddCompModalValues(kind: string, answer: string | null, value: string): void {
  if (answer === null) return;
  createComponent(kind === 'TXT' || kind === 'ENL' ? `${value},${oneField(answer)}` : value);
}
