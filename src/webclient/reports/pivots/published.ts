/** The pivot dimensions of a section, by name. */
import { SetOrdPivDim, SetPivotDim } from './pivotDimensions';
import { FillPivotDims, SetPivotInfo, SetPivotInfoStart } from './pivotMembers';

export const pivots = { FillPivotDims, SetOrdPivDim, SetPivotDim, SetPivotInfo, SetPivotInfoStart };
