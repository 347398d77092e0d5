/** What somebody asks of a table's chart, and what the chart's definition answers. */
import { LOADED } from '../../table/model/arrival';
import type { cJovrelTable } from '../../table/model/table';
import { getChartDefault } from '../definition/defaults';
import { effects } from '../definition/effects';
import { cutDefinition, type DefinitionParts, joinDefinition, withOverrides } from '../definition/sections';
import type { ChartOverrides } from '../model/drawingState';

export interface ChartRequest {
  /** Only this row of the grid. A row that is not in the chart, such as the total, asks for all. */
  readonly row?: number | undefined;
  /** The view that the data are for, such as "TreeMap"; none: a chart. */
  readonly view?: string;
  /** Views need the subtotals too, whatever the definition says. */
  readonly isHierarchy?: boolean;
  /** Clicks on points drill from the first indicator. */
  readonly drillsIntoCells?: boolean;
  /** What the chart wizard has changed. */
  readonly overrides?: ChartOverrides | undefined;
  /** What the chart looks like with this drawing, instead of what its definition says. */
  readonly effects?: string | undefined;
}

export interface ChartSetting {
  readonly table: cJovrelTable;
  readonly view: string;
  readonly isHierarchy: boolean;
  readonly detailLevel: number; // rows above it are subtotals
  readonly showsTotals: boolean;
  readonly showsDetails: boolean;
  readonly showsSubtotals: boolean;
  readonly isReversed: boolean; // the last row comes first
  readonly followsLinks: boolean; // clicks follow the links of rows to stages
  readonly areSeriesRows: boolean; // otherwise each column makes a series
}

/** Lying bars that share their place start at the bottom, unlike the rows of a table that is filled in the page. */
const FROM_BOTTOM = /^(ganttStack(100(V10)?)?|ganttDepth)$/;

export function chartSetting(table: cJovrelTable, request: ChartRequest): ChartSetting {
  const definition = definitionOf(table, request.overrides);
  const settings = effects.read(request.effects ?? definition.effects);
  const { MainGallery, aGallery, Chart3D } = settings;
  const areSeriesRows = Boolean(table.bIndRows) !== (Number(settings.InvertAxis) !== 0);
  const isCluster = MainGallery === 'ganttDepth' && Chart3D.includes('CLUSTER');
  const isFromBottom = FROM_BOTTOM.test(MainGallery) && aGallery[0] === MainGallery && !isCluster;
  return {
    table,
    view: request.view ?? '',
    isHierarchy: request.isHierarchy ?? false,
    detailLevel: table.countRealDimensions(true),
    showsTotals: isOn(settings.DrawTotal),
    showsDetails: Boolean(table.bIndRows) || isOn(settings.DrawDetail),
    showsSubtotals: Boolean(table.bIndRows) || isOn(settings.ChartSubtotal),
    isReversed: isOn(settings.InvertGantt) !== (table.nDataFromGJD === LOADED && isFromBottom && !areSeriesRows),
    followsLinks: isOn(settings.NavScsFav),
    areSeriesRows,
  };
}

/** The table keeps the definition that it gets here, be it the default one or one that the wizard has changed. */
function definitionOf(table: cJovrelTable, overrides: ChartOverrides | undefined): DefinitionParts {
  table.GraphMD ||= getChartDefault();
  const [parts] = cutDefinition(table.GraphMD);
  if (!overrides) return parts;
  const changed = withOverrides(parts, overrides);
  table.GraphMD = joinDefinition(changed, '');
  return changed;
}

function isOn(setting: string): boolean {
  return Number(setting) > 0;
}
