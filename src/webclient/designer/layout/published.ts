/** What laying out offers by name to the server's pages and to other frames. */
import { assignNewValsLine } from './committing/commit';
import { setNewPosAllComponent, setZIndexAllComponent } from './committing/filterParts';
import { updateSizePositionInMD } from './committing/metadata';
import { createCejillaIzquierda } from './containers/tabOutline';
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
};
