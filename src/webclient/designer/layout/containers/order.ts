/** Which components lie in front of others. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { FT_GROUP, FT_IMAGE, FT_LINE, FT_PANEL, FT_SLIDE } from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import { parentPage } from '../../../common/windows/parentPage';
import { typeIn } from '../components';
import { releaseaMovObjs } from '../selection/releasing';
import { membersOf } from './members';

/** Behind all others; pictures, lines and panels; everything else from here on. */
const SLIDE_SHOWS = 0;
const BACKGROUND = 1;
const FOREGROUND = 2;
const BACKGROUND_TYPES: readonly number[] = [FT_IMAGE, FT_LINE, FT_PANEL];

/** Sends a component, or a group with all that is in it, behind the others. Nothing is selected afterwards. */
export function sendBackElement(componentId: string): void {
  releaseaMovObjs(true);
  call(parentPage(), { closeWDDialog_: [] });
  page.oMovingObject?.releaseMovingObject(); // before the levels are set, as it changes them
  const group = typeIn(componentId) === FT_GROUP ? document.getElementById(componentId) : null;
  const members = group ? membersOf(group) : [];
  for (const element of document.querySelectorAll<HTMLElement>('[multiselect="1"]')) {
    // the chart of a table stands in a component of its own
    const component = element.id.includes('_CHART') ? element.parentElement : element;
    const id = element === component ? getFT_Component(element.id) : (component?.id ?? '');
    const isSent = id === componentId || members.includes(element);
    for (const { style } of new Set([element, component ?? element]))
      style.zIndex = String(isSent ? BACKGROUND : levelFor(typeIn(id), Number(style.zIndex) || 0));
  }
}

function levelFor(type: number, present: number): number {
  if (type === FT_SLIDE) return SLIDE_SHOWS;
  if (BACKGROUND_TYPES.includes(type)) return BACKGROUND;
  return Math.max(present, FOREGROUND);
}
