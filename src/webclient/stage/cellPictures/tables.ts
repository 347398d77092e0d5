/** Tables that the server paints, with a small picture in each cell of some columns. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { isSet, type TableSetting, tableSetting } from '../../data/stageState/tableSettings';

/** What the pictures show: the setting that tells that a table has them, and what the name of their set ends with. */
const KINDS: readonly (readonly [TableSetting, string])[] = [
  ['hasTrends', '_trend'],
  ['hasGauges', '_gauge'],
  ['hasBullets', '_bullet'],
];

export function tablesWithPictures(): string[] {
  return Object.keys(page.aMetaTD).filter((id) => setsOf(id).length > 0);
}

/** What the sets of pictures that a table has end with. */
export function setsOf(tableId: string): string[] {
  return KINDS.flatMap(([setting, end]) => (isSet(tableSetting(tableId, setting)) ? end : []));
}

/** The table, or a copy of it for another dimension or indicator, as far as the server has painted it. */
export interface PaintedCopy {
  id: string;
  /** What the names of its pictures begin with. */
  fileName: string;
  /** Its rows of totals have pictures too. */
  hasTotals: boolean;
}

export function copiesWithPictures(tableId: string): PaintedCopy[] {
  const variants = (['variants', 'indicatorVariants'] as const).flatMap((setting) =>
    String(tableSetting(tableId, setting) ?? '').split(','),
  );
  const ids = [tableId, ...variants.filter(Boolean).map((variant) => `${tableId}_${variant}`)];
  return ids.flatMap((id) => {
    const chart = GetElementWithId(`CHART_${id}`);
    const fileName = chart?.getAttribute('filename');
    return fileName ? { id, fileName, hasTotals: (chart?.getAttribute('drawtotal') ?? '1') === '1' } : [];
  });
}
