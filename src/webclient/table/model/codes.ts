/** What the numbers in a table's definition stand for. */

/** Kinds of columns (`nType`) and of defined rows. */
export const NFT_None = 0; // without a type, counted with the dimensions; its first row holds the total's caption
export const NFT_Indicator = 1;
export const NFT_Property = 2; // of a dimension
export const NFT_Compound = 3; // filled like an indicator, recalculated like a calculated column
export const NFT_Dimension = 4;
export const NFT_Period = 5;
export const NFT_Calculated = 6;
export const NFT_Key = 7;
export const NFT_Scenario = 8; // links to a stage
export const NFT_Row_Indicator = 9; // names the defined rows of a chronological table
export const NFT_Indicator_Column = 10; // an indicator for every row of a chronological table
export const NFT_Ranges = 11; // describes value ranges
export const NFT_Edit = 12; // a defined row with a formula for each column
export const NFT_DimAlarm = 99;

/** What values are seen as (`nMask`). */
export const NFM_None = 0; // themselves
export const NFM_Porcentage = 1; // share of the total
export const NFM_Average = 2;
export const NFM_Maximum = 3;
export const NFM_Minimum = 4;
export const NFM_EstandarDev = 5; // standard deviation
export const NFM_Acumulated = 6;
export const NFM_AcumulatedPorc = 7; // running share
export const NFM_RankingDesc = 8; // highest first
export const NFM_RankingAsc = 9; // lowest first
export const NFM_Tendency = 10;
export const NFM_Comparative = 11; // variation against another period; `nTypeVar` picks the form
export const NFM_Icon = 12; // of the status
export const NFM_Target = 13;
export const NFM_Row_Porcentage = 14; // within the row
export const NFM_Row_Ranking_Descending = 15; // within the row, highest first
export const NFM_Row_Ranking_Ascending = 16; // within the row, lowest first
export const NFM_Median = 17;
export const NFM_Start = 18;
export const NFM_Count = 19;
export const NFM_Alarm = 20; // formatted by an alarm
export const NFM_Mobile_Minimum = 21;
export const NFM_Mobile_Maximum = 22;
export const NFM_Previous_Periods = 23;
export const NFM_Mobile_Average = 24;
export const NFM_Linear_Regresion = 25;
export const NFM_PorcentageSup = 26; // share of the upper level
export const NFM_Ulvren_Comms = 27; // comments
export const NFM_KPI_Value = 28;
export const NFM_KPI_Goal = 29;
export const NFM_KPI_Status = 30;
export const NFM_KPI_Trend = 31;
export const NFM_KPI_Weight = 32;
export const NFM_AcumulatedSup = 33; // running sum within the upper level
export const NFM_AcumulatedPorcSup = 34; // running share within the upper level
export const NFM_GraphTrend = 35; // a trend chart in the cell
export const NFM_Advance = 36; // progress
export const NFM_Gauge = 37; // a speedometer in the cell
export const NFM_Bullet = 38; // a bullet chart in the cell

/** The kind of cube (`nCubeType`) whose server names its members itself. */
export const OLAP = 1;

/** The table works these out from the data that it has. */
export const OWN_DATA_MASKS: readonly number[] = [
  NFM_None,
  NFM_Porcentage,
  NFM_Average,
  NFM_Maximum,
  NFM_Minimum,
  NFM_EstandarDev,
  NFM_Acumulated,
  NFM_AcumulatedPorc,
  NFM_RankingDesc,
  NFM_RankingAsc,
  NFM_Median,
  NFM_Count,
  NFM_PorcentageSup,
  NFM_AcumulatedSup,
  NFM_AcumulatedPorcSup,
];

/** Worked out from a number of periods before each one (`nPreviousPeriods`). */
export const PERIOD_MASKS: readonly number[] = [
  NFM_Mobile_Minimum,
  NFM_Mobile_Maximum,
  NFM_Previous_Periods,
  NFM_Mobile_Average,
  NFM_Linear_Regresion,
  NFM_GraphTrend,
];

/** What a value is beside the other pivot members of its row. */
export const ROW_MASKS: readonly number[] = [NFM_Row_Porcentage, NFM_Row_Ranking_Ascending, NFM_Row_Ranking_Descending];

/** Shares of the total or of the upper level, also running on: written by the table's mask for shares (`PorcFormat`). */
export const SHARE_MASKS: readonly number[] = [
  NFM_Porcentage,
  NFM_PorcentageSup,
  NFM_AcumulatedPorc,
  NFM_AcumulatedPorcSup,
];

/** Which rows are shown (`nVisibility`). From 7 on the number picks a conditional format. */
export const NFV_All = 0;
export const NFV_80_20 = 1; // those that make up the Pareto share
export const NFV_80_20_Reverse = 2; // the others
export const NFV_Customized = 3; // a filter with an operator `NFF_`
export const NFV_Higher_Avg = 4;
export const NFV_Below_Avg = 5;
export const NFV_Alarm = 6; // whose alarm is the column's

/** How a custom filter compares (`PersonalizedFilterType`). */
export const NFF_None = 0;
export const NFF_Above_or_Equal = 1;
export const NFF_Above = 2;
export const NFF_Equal = 3;
export const NFF_Below = 4;
export const NFF_Below_or_Equal = 5;
export const NFF_Diferent = 6;
export const NFF_First = 7; // the first rows after sorting
export const NFF_Between = 8;

/** How totals are made (`nTotalType`). */
export const NFA_Sum = 0; // as the data say; added up when only visible rows count or values are seen as something else
export const NFA_Average = 1;
export const NFA_Maximum = 2;
export const NFA_Minimum = 3;
export const NFA_Add = 4; // the rows added up, always

/** What a comparison compares with (`nVariationType`). */
export const NFV_Previous_Period = 0;
export const NFV_Previous_Year = 999;

/** What moving minima and maxima run over (`nEstFuncType`). */
export const NFS_Value = 0;
export const NFS_Period = 1;

/** Stand in the pivot key of the total column and of subtotal columns, wherever in the key. */
export const NFColTotal = 'XylarColTotal';
export const NFColPivoteTotal = 'XylarColPivTotal';
/** Stands for the total among the descriptions of a pivot clone; sorts behind every member. */
export const TOTAL_MARK = '\u00ff';

/** Between row group and column group in the data requests of a chronological table: "TD1_GR2xw3". */
export const sSepGR = 'xw';
