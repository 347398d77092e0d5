/** What the designer offers by name on the page of its dashboard: to the server's pages, its replies and other frames. */
import { getFT_Component, getID_Component } from '../common/designedIds';
import { StgParams } from './channel/commands';
import { queueLeaving } from './channel/queue';
import { getMapReg_TableID } from './components/maps';
import './components/metadata';
import { getPropertyCol, IsSelected } from './components/properties';
import * as types from './components/types';

export const designer = {
  ...types,
  IsSelected,
  StgParams,
  getFT_Component,
  getID_Component,
  getMapReg_TableID,
  getPropertyCol,
  queueLeaving,
};
