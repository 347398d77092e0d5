/** What the server's replies do to the open page, where it needs not come anew. */
import { page } from '../../../page';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import { formWithId } from '../../common/requests/forms';
import { parentPage } from '../../common/windows/parentPage';
import '../../data/catalogue/cubes';
import { loadFrom } from '../../stage/posts/wholeStage';
import { acceptDrops } from '../drops/zones';
import { elementOf } from '../layout/components';
import { registerMovingObject } from '../layout/selection/registration';
import { SERVER } from './sending';

/** Puts a copy of an element, which the reply's page holds, on the dashboard. */
export function appendNewComponent(component: string, element: Element): void {
  if (elementOf(component)) return;
  const added = document.importNode(element, true) as HTMLElement;
  GetElementWithId('DivDash')?.append(added);
  registerMovingObject(added);
  acceptDrops(added);
}

export function appendInput(formId: string, name: string): void {
  const input = document.createElement('input');
  Object.assign(input, { type: 'hidden', name, id: name });
  formWithId(formId).append(input);
}

/** The page knows only the cubes that it came with: another one comes with the whole page. */
export function checkCubes(cubes: string | number): void {
  const isNew = keysIn(cubes).some((cube) => page.aCubeNames[cube] === undefined);
  if (!isNew) return;
  setFieldValue('bReload', '1');
  for (const field of ['CompId', 'CompOption', 'CompNewValue']) setFieldValue(field, '');
  loadFrom(SERVER);
}

/** Joined by commas, or a single one as a number. 0 and -1 stand for none. */
function keysIn(cubes: string | number | null | undefined): string[] {
  return String(cubes ?? '')
    .split(',')
    .filter((cube) => Number(cube) > 0);
}

const CUBE_LISTS = [
  ...(['aCubeNames', 'aUse_Agregation', 'aPeriodKeys', 'aPeriodDescs', 'aPeriodFormats', 'aPeriodCatVars'] as const),
  ...(['aDimKeys', 'aDimNames', 'aDimGroups', 'aDimIsPeriod', 'aDimFNames', 'aHNames', 'aHElems'] as const),
  ...(['aAG', 'aAGDims', 'aOCDims'] as const),
];

/** Tells the main page what this one knows of these cubes. */
export function AddNewCubes(cubes: string | number): void {
  const main = parentPage();
  for (const cube of keysIn(cubes)) {
    if (!main?.aCubeNames || main.aCubeNames[cube] !== undefined) continue;
    for (const list of CUBE_LISTS) {
      const known = main[list];
      if (known) Object.assign(known, { [cube]: structuredClone(page[list][cube]) });
    }
  }
}
