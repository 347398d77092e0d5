/** Brings the value of a cell from its data frame to where the cell's id says. */
import { page } from '../../../page';
import { markPainted } from '../../common/components/componentMarks';
import { logFailure } from '../../common/log';
import { hasConnection } from '../../common/windows/appPage';
import { getPeriodDescription } from '../../data/periods/description';
import type { cCellFill } from '../declaration/cell';
import '../declaration/declaring';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { paintNeedle } from '../gauges/needles';
import { getIndicatorNameFromIndKeys } from '../lookups';
import { getResulset_fromCell } from '../requests/cellData';
import { addRichTextRows } from '../richTexts/gatheredRows';
import { handToBanner, handToProgressBar } from './barsAndBanners';
import { paintComparison } from './comparison';
import type { Painter, Painting } from './painting';
import { addTrendPoint } from './trendPoint';
import { paintValueElement } from './valueElement';

declare module '../../../page' {
  interface PageState {
    /** Whether the device had a connection when the first value was shown. */
    bOnLine?: boolean;
  }
}
takeSwitchesAsTexts('bOnLine');

/** By the id of the element that the cell feeds; the first that fits counts. */
const PAINTERS: (readonly [elementId: RegExp, paint: Painter])[] = [
  [/^GAU/, paintNeedle],
  [/^PG[BI]/, handToProgressBar],
  [/^BAN/, handToBanner],
  [/^ENL/, addRichTextRows],
  [/^CELLP.*Trend/, addTrendPoint],
  [/^CELLP.*_C/, paintComparison],
  [/^CELL/, paintValueElement],
];

/** Higher rooms paint what is theirs. */
export function addPainter(elementId: RegExp, paint: Painter): void {
  PAINTERS.push([elementId, paint]);
}

/** A value that has an element of its own may show as a needle as well: then the last three say where. */
export function setCellFill(indexCell: number, bCellIsOnGauge = false, sCompId = '', idx = 0): void {
  page.bOnLine ??= hasConnection();
  const cell = page.aCells[indexCell];
  if (!cell) return;
  try {
    const elementId = cell._getHTMLCellId();
    const onGauge = (painting: Painting) => paintNeedle(painting, { gaugeId: sCompId, position: Number(idx) });
    const paint = bCellIsOnGauge ? onGauge : PAINTERS.find(([pattern]) => pattern.test(elementId))?.[1];
    const painting = paint && paintingOf(cell, indexCell, elementId);
    if (!painting) return;
    if (painting.options && painting.value) painting.options.bData = true; // wherever it shows, it can be drilled into
    if (paint(painting) !== false) markPainted(elementId);
  } catch (error) {
    logFailure('setCellFill', error);
  }
}

function paintingOf(cell: cCellFill, place: number, elementId: string): Painting | undefined {
  const data = getResulset_fromCell(cell);
  if (!data) return undefined;
  const [result, columns, indicatorNames, indicatorKeys] = data;
  const value = result.Rows[0]?.Data[0];
  const { nCube, PeriodKey, InitialDate, FinalDate } = cell;
  return {
    cell,
    place,
    elementId,
    options: page.aCellCol[elementId],
    data: { result, columns },
    value,
    number: value?.bNull ? undefined : value?.Value,
    format: columns[0]?.format ?? '',
    indicatorName: getIndicatorNameFromIndKeys(indicatorKeys, indicatorNames, cell.nIndicator),
    periodText: getPeriodDescription(nCube, PeriodKey, InitialDate, FinalDate),
  };
}
