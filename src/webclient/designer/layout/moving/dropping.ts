/** Letting go: the elements take the places of their copies, and the server learns of it. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { FT_MAP } from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import { layoutBox, movedTogether } from '../committing/boxes';
import { assignNewValsLine } from '../committing/commit';
import { setNewPosAllComponent } from '../committing/filterParts';
import { updateSizePositionInMD } from '../committing/metadata';
import { typeIn } from '../components';
import { isDashboardLayout } from '../mode';
import { hasLeft } from '../pointer';
import type { MovingObject } from '../selectionFrame/movingObject';
import { endPress, type Moved, removeCopies } from './takingUp';

export const dropping = {
  stopMovingObject(this: MovingObject): void {
    if (isDashboardLayout()) page.bShowTB = true;
    const { move } = this;
    if (!move) return;
    this.move = null;
    endPress(move);
    const all = [move.main, ...move.others];
    for (const { element, copy } of all) if (typeIn(element.id) === FT_MAP) copy.replaceChildren(); // its ids are the map's
    if (move.isOfGroup || move.others.length > 0) dropSeveral(this, all);
    else if (hasMoved(move.main)) this.setNewPos(move.main.copy.offsetLeft, move.main.copy.offsetTop, -1, -1);
    if (isDashboardLayout() && (move.isOfGroup || move.others.length === 0))
      assignNewValsLine(page.oMovingObject?.divOrig, true, false, move.main.copy);
    removeCopies(move);
  },

  /** What is dragged out of its container is dropped at the edge. */
  parent_mouseout_moving(this: MovingObject, event: MouseEvent): void {
    if (this.container && hasLeft(this.container, event)) this.stopMovingObject();
  },
};

function hasMoved({ element, copy }: Moved): boolean {
  return copy.offsetLeft !== element.offsetLeft || copy.offsetTop !== element.offsetTop;
}

/** One command tells of all, also of those that are locked where they are. */
function dropSeveral(record: MovingObject, all: readonly Moved[]): void {
  if (!all.some(hasMoved)) return;
  const moved = all.map((each) => {
    const { element, copy, frame } = each;
    if (hasMoved(each)) record.setNewPos(copy.offsetLeft, copy.offsetTop, -1, -1, element, frame, true, frame !== null);
    setNewPosAllComponent(element);
    const component = getFT_Component(element.id);
    const box = layoutBox(element);
    updateSizePositionInMD(box.left, box.top, box.width, box.height, component);
    return { component, box };
  });
  const [components, boxes] = movedTogether(moved);
  call(window, { StgParams: [components, 'Move', boxes, 0] });
}
