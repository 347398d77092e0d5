/** Pins have the colour of the member above theirs. */
import { page } from '../../../../page';
import '../settings/frameSettings';
import { NO_PARENT } from '../settings/pins';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/markers';

export interface PinLook {
  colour: string;
  /** The dashboard that the member above leads to. */
  scsKey?: string;
}

export function pinLook(member: string): PinLook {
  const membersAbove = Number(page.iDimAgr) > 0 && stage.FDimSons?.[page.iDim]?.[page.iDimAgr];
  if (!membersAbove) return { colour: 'Red' }; // nothing tells one pin from another
  const above = membersAbove[member];
  const look = above && page.aDimParent[keyOfParent(above)];
  if (!look) return { colour: NO_PARENT };
  const [colour = '', scsKey = ''] = look.split('@');
  return { colour, scsKey };
}

function keyOfParent(member: string): string {
  const dimension = `${page.iDimAgr}!`;
  if (member.indexOf('».«') < 1) return dimension + member;
  // Members of OLAP cubes stand there with what is around them.
  const isParent = (key: string) => key.startsWith(dimension) && key.indexOf(`[${member}]`) > 0;
  return Object.keys(page.aDimParent).find(isParent) ?? '';
}
