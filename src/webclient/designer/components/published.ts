/** How components are named, and what menus read of them. Pages for readers have the same names as the designer's. */
import { getFT_Component, getID_Component } from '../../common/components/designedIds';
import { getMapReg_TableID } from '../maps/feedingTable';
import { GetIfSelected, getPropertyCol, IsSelected } from './properties';
import { componentTypes } from './types';

export const designedComponents = {
  ...componentTypes,
  GetIfSelected,
  IsSelected,
  getFT_Component,
  getID_Component,
  getMapReg_TableID,
  getPropertyCol,
};
