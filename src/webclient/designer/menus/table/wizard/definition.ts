/** What the answers make of a component, as the server reads it. */
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_DIMENSION,
  FT_GAUGE,
  FT_MAP,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_REPORT,
  FT_SPINPERIODO,
} from '../../../../common/components/componentTypes';
import { fieldOf, listOf } from './answers';
import type { Progress } from './order';

type Chosen = Pick<Progress, 'answer' | 'earlier' | 'reportType'>;
type Definition = (chosen: Chosen) => string;

/** By the type of the component. */
const definitions: Readonly<Record<number, Definition>> = {
  [FT_ANF]: ({ answer }) => `2,${cubeOf(answer)},DSSxDIM,${dimensionsOf(answer)},${data(answer)}`,
  [FT_MAP]: ({ answer }) => `2,${cubeOf(answer)},DSSxDIM,${dimensionsOf(answer)},${data(answer)}`,
  [FT_REPORT]: report,
  [FT_CELDAPLUS]: ({ answer }) => `${cubeOf(answer)}|${indicatorsOf(answer)}|${periodOf(answer, '|')}`,
  [FT_DIMENSION]: ({ answer }) => `${cubeOf(answer)},${dimensionsOf(answer)}`,
  [FT_SPINPERIODO]: ({ answer }) => periodOf(answer, '|'),
  [FT_PHYS_TABLE]: ({ answer }) => `${cubeOf(answer)},${indicatorsOf(answer)}`,
  [FT_PROGRESSBAR]: ({ answer, earlier }) => [...earlier, answer].map(withPeriod).join('|'),
  [FT_BANNER]: indicatorsOfCubes,
  [FT_GAUGE]: indicatorsOfCubes,
};

export function definitionOf(componentType: number, chosen: Chosen): string {
  return definitions[componentType]?.(chosen) ?? '';
}

/** For a table that has its other settings already. */
export function addedIndicators(answer: string): string {
  return indicatorsOf(answer, '_XW_');
}

const cubeOf = (answer: string) => fieldOf(answer, 'Cube');
const dimensionsOf = (answer: string) => listOf(answer, 'Dimensions').join('_');
const indicatorsOf = (answer: string, separator = '_') => listOf(answer, 'Indicators').join(separator);
const periodOf = (answer: string, separator: string) =>
  fieldOf(answer, 'Period') + separator + fieldOf(answer, 'paramDate_1');
const withPeriod = (answer: string) => `${periodOf(answer, '_')}_${fieldOf(answer, 'Indicators')}`;

/** A concept has attributes, among them what a cube calls dimensions. */
function report({ answer, reportType }: Chosen): string {
  const isConcept = reportType === '1';
  const attributes = [...(isConcept ? listOf(answer, 'Dimensions') : []), ...listOf(answer, 'Indicators')];
  const dimensions = isConcept ? '' : dimensionsOf(answer);
  return `${reportType},${cubeOf(answer)},REPDSSxDIM,${dimensions},${data(answer, attributes)}`;
}

/** Indicators as they are, for one period and all members. */
function data(answer: string, indicators = listOf(answer, 'Indicators')): string {
  const date = fieldOf(answer, 'paramDate_1');
  const seenAs = indicators.map((key) => `${key};0`).join('_');
  return [seenAs, 0, fieldOf(answer, 'Period'), date, date, -1, 1, '1_0', '_XWSDSS__XWSDSS_'].join('|');
}

function indicatorsOfCubes({ answer, earlier }: Chosen): string {
  return [...earlier, answer]
    .filter((each) => fieldOf(each, 'Indicators') !== '')
    .map((each) => `${withPeriod(each)}_XWIndsName_${fieldOf(each, 'IndsNames')}`)
    .join('_XWSep_');
}
