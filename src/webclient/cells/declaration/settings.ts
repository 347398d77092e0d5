import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';

/** Pages write them as numbers and texts, too. */
export type Flag = boolean | Key;

/** What the page declares of a value. Lists are joined by ",". */
export interface CellSettings {
  /** What the value feeds: an element ("CELL1"), a part of a component ("GAU2_Needle1"), a table's column ("TD1Col3"). */
  sId: string;
  /** 0: calculated from other values. */
  nCube: Key;
  /** -1: the formula is asked for in its place. */
  nIndicator: Key;
  InitialDate: string;
  FinalDate: string;
  /** -99: all periods. */
  PeriodKey: Key;
  /** -1: none. */
  Operand: Key;
  Divisor: Key;
  sFilter: string;
  /** The dimensions that the filter restricts. */
  Levels: string;
  /** The element takes the colours of the value's alarm. */
  bAlarms: boolean;
  /** The look of the element, and that of its title: "color:FF0000;width:80px". */
  sStyle: string;
  sTitleStyle: string;
  /** The value is also known as this variable, without brackets. */
  sVarName: string;
  /** Over variables, over indicators, or what a rich text shows. */
  sFormula: string;
  /** A display mask; empty for the indicator's own. */
  sFormat: string;
  /** Components that a click switches to the cell's indicator. */
  sSyncComps: string;
  /** The dimensions to drill into. */
  aVDims: string;
  /** The dimensions whose members the component shows as rows. */
  sDims: string;
  sAttributes: string;
  /** Sums of parts don't give the whole: the server works out every combination of dimensions by itself. */
  bMustCalcSubs: boolean;
  bLastPeriod: boolean;
  /** Shares its data request only with copies of itself. */
  bAdvanced: boolean;
  /** Further dates to ask for. */
  AllPeriods: string;
  bMayMerge: boolean;
  /** The value that stands in the page already. */
  oFillInfo: FillInfo | undefined;
  /** The date by which the cube's values count; -1 for its usual one. */
  nAttDate: Key;
  /** The values are shown divided by `Divisor`. */
  is_divisor: boolean;
  /** The element has its click. */
  bEventSet: boolean;
  /** Goes with the data request as it is. */
  sCPMd: string;
}

export interface FillInfo {
  value: number;
  indame: string;
  datedesc: string;
  sformat: string;
}

/** Gives names to the positions of a declaration. The page may leave off the last ones, or give nothing for them. */
export function readSettings(
  sId: string,
  nCube: Key,
  nIndicator: Key,
  InitialDate: string,
  FinalDate: string,
  PeriodKey: Key,
  Operand: Key,
  Divisor: Key,
  sFilter: string,
  levels: Key,
  bAlarms: Flag,
  sStyle: string,
  variable: string,
  formula: string | null,
  sFormat: string,
  sSyncComps: string,
  aVDims: Key,
  sDims: Key,
  sAttributes: string,
  bMustCalcSubs: Flag,
  bLastPeriod: Flag,
  bAdvanced: Flag,
  dates?: string | null,
  bMustFillAlone?: Flag | null,
  fillInfo?: FillInfo | null,
  nAttDate?: Key | null,
  is_divisor?: Flag | null,
  bEventSet?: Flag | null,
  titleStyle?: string | null,
  sCPMd?: string | null,
): CellSettings {
  const isCalculated = Number(nCube) === 0;
  return {
    sId,
    nCube,
    nIndicator,
    InitialDate,
    FinalDate,
    PeriodKey,
    Operand: Number(Operand) <= 0 ? -1 : Operand,
    Divisor,
    sFilter,
    Levels: String(levels ?? '').replace(/^0(?:,|$)/, ''),
    bAlarms: isSet(bAlarms),
    sStyle,
    sTitleStyle: titleStyle ?? '',
    sVarName: variable.toLowerCase(),
    sFormula: isCalculated ? (formula ?? '').toLowerCase() : (formula ?? ''),
    sFormat,
    sSyncComps,
    aVDims: String(aVDims ?? ''),
    sDims: String(sDims ?? ''),
    sAttributes,
    bMustCalcSubs: isSet(bMustCalcSubs),
    bLastPeriod: isSet(bLastPeriod),
    bAdvanced: isSet(bAdvanced),
    AllPeriods: furtherDates(),
    bMayMerge: !isSet(bAdvanced) && !isSet(bMustFillAlone) && !sCPMd,
    oFillInfo: fillInfo ?? undefined,
    nAttDate: nAttDate ?? -1,
    is_divisor: !isCalculated && isSet(is_divisor),
    bEventSet: isSet(bEventSet),
    sCPMd: sCPMd ?? '',
  };

  function furtherDates(): string {
    const repeatsPeriod = dates === InitialDate || dates === FinalDate;
    const isPlain = ![bLastPeriod, bMustCalcSubs, bAdvanced].some(isSet);
    const isOneValue = isSet(bMustCalcSubs) && sId.startsWith('CELL');
    return isOneValue || (repeatsPeriod && isPlain) ? '' : (dates ?? '');
  }
}
