/** The Delete key takes everything off the dashboard that is selected. */
import { type DesignerPage, page, pageWith } from '../../../page';
import { FT_SLIDE } from '../../common/componentTypes';
import { getFT_Component } from '../../common/designedIds';
import { parentPage } from '../../common/parentPage';
import { StgParams } from '../channel/commands';
import { typeIn } from '../layout/components';
import type { MovingObject } from '../layout/selectionFrame/movingObject';
import '../layout/selectionState';

/** The main selection comes first. What lies in a slide show may stay: people are asked. */
export function DelComponent(selection: MovingObject): void {
  const designer = window as unknown as DesignerPage;
  const component = getFT_Component(selection.divOrig?.id ?? '');
  const main = parentPage();
  const slideShows = pageWith<NonNullable<typeof main>>(main, 'removeSlideComp');
  if (typeIn(component) === FT_SLIDE && slideShows) {
    slideShows.removeSlideComp?.(component, designer.deleteSlideComp);
    return;
  }
  const others = Object.values(page.aMovingObject).filter((frame) => frame?.divOrig && !frame.compHint);
  const frames = [selection, ...others.filter((frame) => frame !== null)];
  const components = frames.map(({ divOrig }) => getFT_Component(divOrig?.id ?? ''));
  for (const frame of frames) designer.deleteComp?.(frame);
  StgParams(components.join('_XWSep_'), 'Delete', '', 1);
}
