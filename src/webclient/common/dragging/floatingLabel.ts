/** The label that follows the pointer while something is dragged. */
import { page } from '../../../page';
import '../pageContext';

/** Half the size of the transparent box that carries the label: the pointer stays at its centre. */
const HALF_BOX = 50;
let box: HTMLElement | null = null;

export function showFloatingLabel(text: string, pointerX: number, pointerY: number): HTMLElement {
  removeFloatingLabel();
  box = document.createElement('div');
  box.id = 'dragDiv';
  box.className = page.sLogginFrom === 'appDashboards' ? 'appDash' : '';
  const besideFinger = page.bTouchEvt ? page.bAddX : 0;
  Object.assign(box.style, {
    position: 'absolute',
    left: `${pointerX - HALF_BOX + besideFinger}px`,
    top: `${pointerY - HALF_BOX}px`,
  });
  const label = document.createElement('div');
  label.textContent = text;
  box.append(label);
  document.body.append(box);
  return box;
}

/** Below the name of what is dragged stands what letting it go would do here. */
export function labelDrop(isTaken: boolean, effect: string): void {
  const label = box?.firstElementChild;
  if (!box || !label) return;
  box.classList.toggle('refused', !isTaken);
  label.querySelector('small')?.remove();
  if (!isTaken || !effect) return;
  const line = document.createElement('small');
  line.textContent = effect;
  label.append(line);
}

export function removeFloatingLabel(): void {
  box?.remove();
  box = null;
}
