/** What laying out offers by name to the server's pages and to other frames. */

import { SetOptionMultipleWD } from './aligning/aligning';
import { orderCompsForDistribution } from './aligning/distribution';
import { checkMaxMinPos } from './aligning/extent';
import { MoveElement } from './arrowKeys/moveElement';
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
import { doObjectsCollide } from './rubberBand/areas';
import { openSelector, selectElements } from './rubberBand/rubberBand';
import { selComponentUpdated, selMovingObject } from './selection/again';
import { selComponentHint } from './selection/hint';
import { prepareMovingObject } from './selection/pressing';
import { resetOffset } from './selection/propertyPages';
import { registerMovingObject } from './selection/registration';
import { getLength, isAMovingObjectEmpty, releaseaMovObjs } from './selection/releasing';
import { setSelMultEfect } from './selection/secondaryLook';
import { MovingObject } from './selectionFrame/movingObject';
import { CanMoveResizeComp } from './selectionFrame/permission';

export const layout = {
  CanMoveResizeComp,
  MoveElement,
  MovingObject,
  SetOptionMultipleWD,
  adjustComponentChildren,
  assignNewValsLine,
  checkMaxMinPos,
  createCejillaIzquierda,
  doObjectsCollide,
  getLength,
  getParentHTML,
  isAMovingObjectEmpty,
  isInGroup,
  moveCompToWorkArea,
  openSelector,
  orderCompsForDistribution,
  prepareMovingObject,
  registerMovingObject,
  releaseaMovObjs,
  resetOffset,
  selComponentHint,
  selComponentUpdated,
  selMovingObject,
  selectElements,
  sendBackElement,
  setCompInWorkArea,
  setNewPosAllComponent,
  setSelMultEfect,
  setZIndexAllComponent,
  updateGroupComponents,
  updateSizePositionInMD,
};
