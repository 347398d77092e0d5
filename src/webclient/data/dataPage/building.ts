/** How the server's page puts its rows together. */
import { page, pageWith, type StagePage } from '../../../page';
import { type KpiPart, type MemberAttribute, oJovrelData } from '../resultSet/cell';
import type { oJovrelDataRows } from '../resultSet/result';
import './values';

/** Adds a cell to the row. Its texts are given by their positions among the page's texts, `aDataF`. */
export function AddDCtoRow(
  row: oJovrelDataRows<number | null>,
  type: number,
  uniqueKey: number,
  key: number,
  description: number,
  attributes: readonly MemberAttribute[],
  value: number,
  isNull: boolean,
  isZero: boolean,
  isAlarmed: boolean,
  alarmedKeys: string,
  backColor: number,
  foreColor: number,
  isBold: boolean,
  isItalic: boolean,
  isUnderlined: boolean,
  fontName: number,
  image: string,
  kpi: KpiPart[],
  alarms: (number | null)[],
): void {
  const cell = new oJovrelData<number | null>();
  cell._construct(
    type,
    textAt(uniqueKey),
    textAt(key),
    textAt(description),
    attributes,
    value,
    isNull,
    isZero,
    isAlarmed,
    alarmedKeys,
    textAt(backColor),
    textAt(foreColor),
    isBold,
    isItalic,
    isUnderlined,
    textAt(fontName),
    image,
    kpi,
    alarms,
  );
  row._Add(cell);
}

/** A server may write a key as a number. */
function textAt(position: number): string {
  return String(page.aDataF[position] ?? '');
}

/** Shows an offline analysis, whose data this page holds, on the stage around it. */
export function returnToStage(event: Event): void {
  pageWith<StagePage>(parent, 'showEASHTML')?.showEASHTML(event);
}
