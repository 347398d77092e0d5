import {
  NFT_Calculated,
  NFT_Compound,
  NFT_Dimension,
  NFT_Indicator,
  NFT_Indicator_Column,
  NFT_None,
  NFT_Period,
  NFT_Ranges,
  NFT_Row_Indicator,
  NFT_Scenario,
} from '../codes';
import type { cJovrelTableColumn } from '../column';
import type { ColumnId } from '../ids';

/** What kind of column it is, and whether it shows. */
export const kind = {
  /** It holds values. */
  _IsIndicator(this: cJovrelTableColumn, orCalculated = true): boolean {
    return isIndicator(this.nType) || (orCalculated && this.nType === NFT_Calculated);
  },

  _IsDimension(this: cJovrelTableColumn): boolean {
    return isDimension(this.nType);
  },

  /** It describes the rows. Links to stages do so only where they are asked for. */
  _IsDimensionDesc(this: cJovrelTableColumn, orStageLink = false): boolean {
    return isDimension(this.nType) || this.nType === NFT_Ranges || (orStageLink && this.nType === NFT_Scenario);
  },

  _Visible(this: cJovrelTableColumn, force = false): boolean {
    return force || (this.bVisible && this.bVisiblePivot && this.bVisibleByData);
  },

  /** Of a pivot clone the id of its source, else its own. */
  _getOriginalId(this: cJovrelTableColumn): ColumnId {
    return this.nOriginalId === -1 ? this.nId : this.nOriginalId;
  },
};

function isIndicator(type: number): boolean {
  return type === NFT_Indicator || type === NFT_Indicator_Column || type === NFT_Compound;
}

function isDimension(type: number): boolean {
  return type === NFT_Dimension || type === NFT_Period || type === NFT_None || type === NFT_Row_Indicator;
}
