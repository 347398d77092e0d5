/** How the cells behind a chart's points look: colours, pictures, and the alarms that they may set off. */
import { page } from '../../../page';
import '../../data/alarmProperties';
import type { Key } from '../../data/catalogue/cubes';
import { alarmTargets } from '../../table/calculation/seeAs/alarmValues';
import { NFM_Icon } from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { ChartedRow } from './chartedRows';
import type { ChartSetting } from './chartSetting';

/** Colours behind the texts and of the texts; a "#" alone where the cell has none of its own. */
export function pointColours(
  rows: readonly ChartedRow[],
  column: cJovrelTableColumn,
  { table, view }: ChartSetting,
): string {
  const isStriped = column.Colors ? column.bPautado : table.bPautado;
  const hidesStripes = view !== '' && isStriped;
  const colourOf = ({ at }: ChartedRow, ofText: boolean) =>
    `#${table._get_cell_FC_BC(at, column.nColumn, ofText, column.sDynProp !== '', isStriped)}`;
  const behind = rows.map((row) => (hidesStripes && !row.isTotal ? '#' : colourOf(row, false)));
  return `${behind.join(',')}X${rows.map((row) => colourOf(row, true)).join(',')}`;
}

export function pointImages(rows: readonly ChartedRow[], { nColumn, nMask, sDynProp }: cJovrelTableColumn): string {
  const imageOf = ({ line }: ChartedRow): string => {
    const cell = line.Col[nColumn];
    return (sDynProp ? cell?.PicDynProp : nMask === NFM_Icon ? cell?.Picture : '') ?? '';
  };
  return rows.map(imageOf).join('@');
}

interface PointAlarm {
  key: Key;
  Value: number | null;
  Condition: string;
  FCColor: string;
  BGColor: string;
}

/** The alarms of the first value that has any; none without such a value. */
export function pointAlarms(rows: readonly ChartedRow[], columns: readonly cJovrelTableColumn[]): PointAlarm[] | null {
  for (const { nColumn } of columns) {
    const alarmed = rows.find(({ line }) => line.Col[nColumn]?.aAlarms)?.line.Col[nColumn];
    if (!alarmed) continue;
    return alarmTargets(alarmed).flatMap(([key, Value, Condition]) => {
      const [, , text, behind] = page.aProperties?.[key] ?? [];
      return text === undefined ? [] : [{ key, Value, Condition, FCColor: `#${text}`, BGColor: `#${behind}` }];
    });
  }
  return null;
}
