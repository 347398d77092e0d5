/** Value cells show as needles of a gauge. */
import { page } from '../../../page';
import { writeBands } from '../../chart/gauges/alarmBand';
import type { oGauge } from '../../chart/gauges/gauge';
import { needleTooltip, oNeedle, writeNeedle } from '../../chart/gauges/needle';
import { callOwn } from '../../common/components/ownFunctions';
import { formatNumber } from '../../common/masks/formatNumber';
import { LOADING } from '../../table/model/arrival';
import { isAllCellFilled } from '../filledState';
import type { Painting } from '../painting/painting';
import { bringsBands, drawWhenComplete, isBound } from './completing';

/** Where a value stands that has an element of its own, too. */
export interface PlaceOnGauge {
  gaugeId: string;
  /** Counted from 0. */
  position: number;
}

/** "GAU1_Needle2" is the second needle of "GAU1". */
function placeIn(elementId: string): PlaceOnGauge | undefined {
  const [, gaugeId, number] = /^(GAU\d+)_Needle(\d+)$/.exec(elementId) ?? [];
  return gaugeId ? { gaugeId, position: Number(number) - 1 } : undefined;
}

interface Reading {
  /** None when there are no data. */
  value: number | undefined;
  name: string;
  format: string;
  /** The cell that a click is about. */
  place: number;
}

/** False while the needle waits for its gauge, its period or its variable. */
export function paintNeedle(painting: Painting, given?: PlaceOnGauge): boolean {
  const { elementId, cell, value } = painting;
  const { gaugeId, position } = given ?? placeIn(elementId) ?? { gaugeId: '', position: 0 };
  if (!page.oGauges[gaugeId] || elementId.includes('paramDate')) return false; // what another period shows waits for that
  startAnew(gaugeId);
  const gauge = page.oGauges[gaugeId];
  const variable = gauge.aVars[position] ?? '';
  const isVariable = variable !== '' && variable !== '[]';
  const reading = isVariable ? readVariable(gauge, variable, position, painting) : readCell(painting);
  if (!reading) return false;

  const needle = new oNeedle(describe(gauge, position, reading, painting, given !== undefined));
  if (given) needle.place = position;
  addNeedle(gauge, needle);
  const hasBands = !isVariable && reading.value !== undefined && bringsBands(gauge, needle.height, cell);
  if (hasBands && value?.aAlarms) gauge.setAlarms(writeBands(value.aAlarms, gauge.bAlarmBackColor));
  drawWhenComplete(gaugeId);
  return true;
}

/** The first needle that comes after a gauge was drawn begins a new picture, with the settings of the page. */
function startAnew(gaugeId: string): void {
  const { aNeedles = [], aNeedlesColor = [] } = page.oGauges[gaugeId] ?? {};
  if (aNeedles.length !== 0 && aNeedles.length !== aNeedlesColor.length) return;
  callOwn(`Init${gaugeId}`);
  page.oGauges[gaugeId]?.reset();
}

function readCell({ number, format, indicatorName, place }: Painting): Reading {
  return { value: number, name: indicatorName, format, place };
}

/** Until the variable has its value, the gauge waits. */
function readVariable(gauge: oGauge, variable: string, position: number, painting: Painting): Reading | undefined {
  const { place, format } = painting;
  if (page.aVariablesFilled[variable] !== 1 || !isAllCellFilled()) {
    gauge.nDataFromGJD = LOADING;
    gauge.aVariablesCells[variable] = LOADING;
    gauge.aVariablesCellsOnLoading_indexCell[variable] = place;
    return undefined;
  }
  gauge.aVariablesCellsOnLoading_indexCell[variable] = -1;
  const source = page.aCells.findIndex(({ sVarName }) => `[${sVarName}]` === variable);
  const options = page.aCellCol[page.aCells[source]?.sId ?? ''];
  return {
    value: Number(page.aVariables[variable] ?? 0),
    name: gauge.aVarsName?.[position] ?? '',
    format: options?.sFormato ?? format,
    place: source < 0 ? place : source,
  };
}

function describe(
  gauge: oGauge,
  position: number,
  { value, name, format, place }: Reading,
  { elementId, periodText, cell }: Painting,
  isPlaced: boolean,
): string {
  const title = isPlaced ? `[${name.toUpperCase()}]` : name;
  return writeNeedle({
    name: elementId,
    tooltip: needleTooltip(title, formatNumber(value ?? 0, format), periodText),
    color: gauge.aNeedlesColor[position] as string | number | undefined,
    value: value ?? 0,
    onClick: value === undefined ? '' : `clickCellFill(event, ${place}, 0)`,
    id: isPlaced ? '' : `Needle${position + 1}`,
    format,
    isVisible: value !== undefined && !isBound(position + 1, gauge),
    key: cell.nIndicator,
  });
}

/** A needle that comes again takes the place of the earlier one. */
function addNeedle(gauge: oGauge, needle: oNeedle): void {
  const { aNeedles } = gauge;
  const known = aNeedles.findIndex(({ place, height }) => place === needle.place && height === needle.height);
  aNeedles.splice(known < 0 ? aNeedles.length : known, 1, needle);
  const values = aNeedles.filter(({ onClick }) => onClick !== '').map(({ value }) => Number(value)); // others have no data
  if (values.length === 0) return;
  gauge.minCalc = Math.min(...values);
  gauge.maxCalc = Math.max(...values);
}
