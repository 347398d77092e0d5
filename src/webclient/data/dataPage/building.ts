/** How the server's page puts its rows together. */
import { page, pageWith, type StagePage } from '../../../page';
import { isSet } from '../../common/values/flags';
import { type KpiPart, type MemberAttribute, oJovrelData } from '../resultSet/cell';
import type { oJovrelDataRows } from '../resultSet/result';
import './sharedValues';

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
    Number(type),
    textAt(uniqueKey),
    textAt(key),
    textAt(description),
    attributes,
    typeof value === 'string' ? Number(value) : value,
    flagOf(isNull),
    flagOf(isZero),
    flagOf(isAlarmed),
    alarmedKeys,
    textAt(backColor),
    textAt(foreColor),
    flagOf(isBold),
    flagOf(isItalic),
    flagOf(isUnderlined),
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

/** Nor are its flags always flags: "0" is off. */
function flagOf(written: boolean): boolean {
  return typeof written === 'string' ? isSet(written) : written;
}

/** Shows an offline analysis, whose data this page holds, on the stage around it. */
export function returnToStage(event: Event): void {
  pageWith<StagePage>(parent, 'showEASHTML')?.showEASHTML(event);
}
