/** What laying out offers by name to the server's pages and to other frames. */

import { SetOptionMultipleWD } from './aligning/aligning';
import { orderCompsForDistribution } from './aligning/distribution';
import { checkMaxMinPos } from './aligning/extent';
import { adjustComponentChildren } from './box/innerLayout/innerLayout';
import { assignNewValsLine } from './committing/commit';
import { setNewPosAllComponent, setZIndexAllComponent } from './committing/filterParts';
import { updateSizePositionInMD } from './committing/metadata';
import { isInGroup } from './containers/grouped';
import { updateGroupComponents } from './containers/members';
import { sendBackElement } from './containers/order';
import { getParentHTML } from './containers/rootElement';

import { createCejillaIzquierda } from './containers/tabOutline';
import { moveCompToWorkArea, setCompInWorkArea } from './containers/workArea';
import { getLength, isAMovingObjectEmpty, releaseaMovObjs } from './selection/releasing';
import { setSelMultEfect } from './selection/secondaryLook';
import { MovingObject } from './selectionFrame/movingObject';
import { CanMoveResizeComp } from './selectionFrame/permission';

export const layout = {
  CanMoveResizeComp,
  MovingObject,
  assignNewValsLine,
  createCejillaIzquierda,
  getLength,
  isAMovingObjectEmpty,
  releaseaMovObjs,
  setSelMultEfect,
  setNewPosAllComponent,
  setZIndexAllComponent,
  updateSizePositionInMD,
  SetOptionMultipleWD,
  adjustComponentChildren,
  checkMaxMinPos,
  getParentHTML,
  isInGroup,
  moveCompToWorkArea,
  orderCompsForDistribution,
  sendBackElement,
  setCompInWorkArea,
  updateGroupComponents,
};
