import { type Format, integer, joined, tagged, text, type ValueOf } from './formats';
import { storedObject } from './storedObjects';
import { chartUpdateCtrl } from './version';

/** The settings of an animation over time, which no chart has any more. They are kept as they were saved. */
const timeLineItems = tagged({
  active: ['|Active|', text('0')],
  cube: ['|Cube|', text('-1')],
  indicators: ['|Inds|', text('-1')],
  dimension: ['|Dims|', text('-1')],
  nPeriodKey: ['|PK|', text('4')],
  oFI: ['|FI|', text()], // start date
  oFF: ['|FF|', text()], // end date
  nAttDate: ['|nAttDate|', text()],
  sFilter: ['|Filters|', text()],
  sLevels: ['|Levels|', text()],
  interval: ['|Interval|', { read: (saved) => (Number(saved) ? String(saved) : '1500'), write: (value) => value }],
  nOperando: ['|Operando|', text()],
} as const);

/** Inside the list of effects a comma has a stand-in. */
const timeLineWithoutCommas: typeof timeLineItems = {
  read: (saved) => timeLineItems.read(saved?.replaceAll('_XWComa_', ',')),
  write: (values) => timeLineItems.write(values).replaceAll(',', '_XWComa_'),
};

export const timeLine = storedObject('|TimeLine|', timeLineWithoutCommas);

/** The version that a chart was made with. */
export const version: Format<string> = {
  read: (saved) => (saved === 'auto' ? chartUpdateCtrl : (saved ?? '')),
  write: (value) => value,
};

const singleOptions = joined('.', {
  minOnTop: text('0'), // 1: series with smaller greatest values are drawn in front
  shadow: text('0'), // 1: shapes have shadows
  chartUpdateCtrl: version, // the version that the chart was made with
  colorSerIni: text('0'), // two different colours: those of the series go evenly from one to the other
  colorSerFin: text('0'),
  bLinkColors: text('1'), // 1: series and points keep the colours linked to them
  tooltip: text('none'), // "none", "multiple", or "rtf" for a template
  tooltip_RTF: text(), // the template, with stand-ins for its commas and points; or "ReadDataOn-…", the element with it
  masterDetail: integer(), // 1: a small chart below selects what is shown
  roundedBorders: integer(), // 1: bars have round corners
});

const sections = tagged({
  style: ['|Style|', text('pyr')], // "pyr", "funnel", "cone" or "bubble"
  labels: ['|Labels|', text('none')],
  angle: ['|Angle|', text('0')],
  gap: ['|Gap|', text('0')],
  ilum: ['|Ilum|', text('soft')], // "soft", "glass", "gradient" or "normal"
  options: ['|SingleOpts|', singleOptions],
  timeLine: ['|TimeLine|', timeLine],
} as const);

/** The look of pyramids and funnels, and what was added to charts later. */
export type oCG_Pyramid = Omit<ValueOf<typeof sections>, 'options'> & ValueOf<typeof singleOptions>;

const pyramidItems: Format<oCG_Pyramid> = {
  read: (saved = '') => readPyramid(saved, '0'),
  write({ style, labels, angle, gap, ilum, timeLine, ...options }) {
    return `${sections.write({ style, labels, angle, gap, ilum, options, timeLine })}|Pyramid|`;
  },
};
export const formerAnimation = storedObject('', pyramidItems, { chartUpdateCtrl });

/** Charts that say no version take the given one. Some were saved with the closing tag in the middle as well. */
export function readPyramid(saved: string, unknownVersion: string): oCG_Pyramid {
  const { options, ...look } = sections.read(saved.replaceAll('|Pyramid|', ''));
  return { ...look, ...options, chartUpdateCtrl: options.chartUpdateCtrl || unknownVersion };
}
