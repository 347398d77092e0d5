/** What laying out offers by name to the server's pages and to other frames. */
import { createCejillaIzquierda } from './containers/tabOutline';
import { MovingObject } from './selectionFrame/movingObject';
import { CanMoveResizeComp } from './selectionFrame/permission';

export const layout = { CanMoveResizeComp, MovingObject, createCejillaIzquierda };
