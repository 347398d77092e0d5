/** The report that people begin with: a column for each dimension and indicator, with its name above it. */

import type { StoredBand, StoredElement } from '../../../src/surroundings/reportLayout/definition/bands';
import { ELEMENT_TYPES, type ElementProperties } from '../../../src/surroundings/reportLayout/definition/elements';
import { newElement } from '../../../src/surroundings/reportLayout/definition/newElement';
import { reportText } from '../../../src/surroundings/reportLayout/definition/report';
import { type Dimension, type Indicator, sales } from '../../business/cube';
import { MONTHLY, periodAt, startOf, today } from '../../business/periods';
import { INK, WIDTH as ROOM, SOFT } from './given/layout';

const { RepDimension, RepIndicator, RepLabel } = ELEMENT_TYPES;
const PERIOD = 2;
const FROM = 3;
const UNTIL = 4;
const HEIGHT = 15;
const WIDTH = 16;
const COLUMN_GAP = 18;
const EXPORT_GAP = 22;
/** Of a column, unless so many stand side by side that they have to share the room. */
const COLUMN_WIDTH = 180;

/** What it is about: of this month and all members, unless it says otherwise. */
interface Scope {
  period?: string;
  from?: string;
  until?: string;
  filter?: string;
}

export function newReport(
  name: string,
  dimensions: readonly Dimension[],
  indicators: readonly Indicator[],
  { period, from, until, filter = '' }: Scope = {},
): string {
  const month = startOf(periodAt(MONTHLY, today));
  const parameters: string[] = Array(EXPORT_GAP + 1).fill('');
  Object.assign(parameters, { [PERIOD]: period || MONTHLY, [FROM]: from || month, [UNTIL]: until || from || month });
  Object.assign(parameters, { [HEIGHT]: 1056, [WIDTH]: 816, [COLUMN_GAP]: 30, [EXPORT_GAP]: 5 });

  const columns = [...dimensions, ...indicators];
  const width = Math.min(COLUMN_WIDTH, Math.floor(ROOM / columns.length));
  const body = columns.map((column, place) => {
    const common = {
      ...placeOf(place, width),
      Rep_top: 8, // as deep as the names of groups, beside which totals stand
      Rep_id: `Element${place + 1}`,
      Rep_name: column.name,
      Rep_key: `${column.key}`,
    };
    if (!('measure' in column)) return newElement(RepDimension, { ...common, Rep_bWordWrap: true }); // long names in narrow columns
    const cube = { Rep_cubekey: `${sales.key}`, Rep_format: column.format, Rep_Alignment: 2 };
    return newElement(RepIndicator, { ...common, ...cube });
  });
  const names = columns.map((column, place) => {
    const look = { Rep_Alignment: 'measure' in column ? 2 : 0, Rep_FontSize: 12, Rep_ForeColor: SOFT };
    return label(place, column.name, { ...placeOf(place, width), ...look, Rep_FontBold: true });
  });
  const large = { Rep_height: 38, Rep_FontSize: 28, Rep_FontBold: true };
  const title = label(0, name, { ...placeOf(0, ROOM), ...large });
  return reportText({
    parameters,
    parts: { ReportHeader: band(20), ReportTitle: band(50, [title]), ReportSummary: band(20), ReportFoot: band(20) },
    sections: [
      {
        settings: { id: 'Section1', section_name: sales.name, subtype: 0, cubekey: sales.key, filter },
        header: band(28, names),
        body: band(26, body),
        footer: band(30, [], false),
        groupBreaks: [],
      },
    ],
  });
}

function placeOf(column: number, width: number): Partial<ElementProperties> {
  const Rep_left = 10 + column * width;
  const font = { Rep_FontName: 'Calibri', Rep_FontSize: 14, Rep_ForeColor: INK };
  return { Rep_left, Rep_top: 4, Rep_width: width - 20, Rep_height: 18, ...font };
}

function label(place: number, text: string, look: Partial<ElementProperties>): StoredElement {
  return newElement(RepLabel, { ...look, Rep_id: `Label${place + 1}`, Rep_name: text, Rep_caption: text });
}

function band(height: number, elements: readonly StoredElement[] = [], isVisible = true): StoredBand {
  return { settings: ['', `${height}`, 'FFFFFF', '', '1', isVisible ? '1' : '0'], elements, more: {} };
}
