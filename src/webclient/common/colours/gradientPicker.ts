/** The texts of the gradient picker, on the server's colour dialog page. */
import { page } from '../../../page';
import { GetElementWithId } from '../elements';
import { logFailure } from '../log';
import '../texts/table';

declare module '../../../page' {
  interface PageState {
    /** The colour dialog offers gradients. */
    bNewColorPicker?: 1;
    /** Functions of the colour dialog page: one follows the gradient tick box, the other shows the chosen colour. */
    gradiantePickerChange?(): void;
    setImageOnPickColor?(flag: boolean, opts: unknown): void;
  }
}

export function setGradientesLabels(opts: unknown): void {
  try {
    page.bNewColorPicker = 1;
    setTooltip('gradientPickColor_btnRemove', page.ML[193]);
    setTooltip('gradientPickColor_direction', page.ML[360]);
    setTooltip('gradientPickColor_btnCancel', page.ML[70]);
    setTooltip('gradientPickColor_btnApply', page.ML[69]);
    setText('lblForTransparent', page.ML[416]);
    setText('lblGradianteDireccion', page.ML[360]);
    setText('lblForGradiante', page.ML[363]);
    const tickBox = GetElementWithId('chkGradiante');
    if (tickBox instanceof HTMLInputElement) tickBox.checked = false;
    page.gradiantePickerChange?.();
    page.setImageOnPickColor?.(false, opts);
  } catch (error) {
    logFailure('setGradientesLabels', error);
  }
}

function setTooltip(id: string, text: string): void {
  const element = GetElementWithId(id);
  if (element) element.title = text;
}

function setText(id: string, text: string): void {
  const element = GetElementWithId(id);
  if (element) element.textContent = text;
}
