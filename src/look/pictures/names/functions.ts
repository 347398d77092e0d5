/*
 * Pairs the ways to show a value, such as a percentage, a ranking or a trend, with 16 unit
 * pictures. The table functions holds one drawing for each way, and seeAs spreads it over three
 * file names: Normal gives Normal.gif, SeeAs-Normal.gif and Duplic-Normal.gif. variations builds
 * twelve more names from three looks, and the export adds single pictures before pictures() turns
 * the whole into one map.
 */
import { blue, green, ink, red } from '../colours';
import { copied, type Drawing, draw, icon, lines, marked, type Pictures, pictures } from '../picture';

/**
 * The curve rises from 3,17 to its peak at 12,5 and falls to 21,17; the upright line drops from
 * that peak to the curve's foot.
 */
const bellCurve = lines('M3 20h18M3 17c5 0 5-12 9-12s4 12 9 12M12 5v12');
/**
 * Two dots lie above the line and two below, so it reads as a fit through scattered points.
 */
const regression = draw(
  24,
  24,
  `<path d="M3 19 21 5" stroke="${blue}" stroke-width="2" stroke-linecap="round"/>
  <g fill="${ink}"><circle cx="6" cy="11" r="2"/><circle cx="11" cy="18" r="2"/><circle cx="13" cy="6" r="2"/><circle cx="19" cy="13" r="2"/></g>`,
);
/**
 * The frame's stroke reaches in to y 9 and 15, and the green bar covers 10 to 14, which leaves one
 * unit free above and below it.
 */
const bar = draw(
  24,
  24,
  `<rect x="2" y="8" width="20" height="8" rx="3" fill="none" stroke="${ink}" stroke-width="2"/><path d="M5 12h8" stroke="${green}" stroke-width="4"/>`,
);

/** How a value can be shown: a function over it, or a picture of it. */
const functions: Record<string, Drawing> = {
  Normal: icon('number-123'),
  Percentage: icon('percentage'),
  FirstLevelPercentage: marked(icon('percentage'), 'number-1'),
  HigherLevelPercentage: marked(icon('percentage'), 'arrow-up'),
  Average: icon('math-avg'),
  Max: icon('math-max'),
  Min: icon('math-min'),
  Medium: icon('chart-candle'),
  StandardDeviation: bellCurve,
  Count: icon('tallymarks'),
  Acumulated: icon('stairs-up'),
  AcumulatedPercentage: marked(icon('stairs-up'), 'percentage'),
  FirstLevelAcumulated: marked(icon('stairs-up'), 'number-1'),
  FirstLevelAcumulatedPercentage: marked(icon('stairs-up'), 'square-percentage'),
  Ranking: icon('trophy'),
  AscRanking: marked(icon('trophy'), 'arrow-up'),
  DesRanking: marked(icon('trophy'), 'arrow-down'),
  VariationPrevPeriod: marked(icon('arrows-up-down'), 'chevron-left'),
  VariationPrevYear: marked(icon('arrows-up-down'), 'calendar'),
  Status: icon('traffic-lights'),
  Start: icon('flag'),
  Target: icon('target'),
  Alarms: icon('bell'),
  Advance: bar,
  gauge: icon('gauge'),
  TrendGraph: icon('activity'),
  TrendMinMov: icon('trending-down', red),
  TrendMaxMov: icon('trending-up', green),
  TrendPrevPeriod: icon('history'),
  TrendPromMov: icon('wave-sine'),
  TrendLinearReg: regression,
  value: icon('hash'),
  kpi_target: icon('target-arrow'),
  kpi_status: icon('traffic-lights', green),
  kpi_trend: icon('arrow-up-right-circle', green),
  kpi_weight: icon('weight'),
};

/** A column shows a function ("SeeAs-"), or is duplicated to show one ("Duplic-"). */
const seeAs = Object.fromEntries(
  Object.entries(functions).flatMap(([name, drawing]) => [
    [`${name}.gif SeeAs-${name}.gif`, drawing],
    [`Duplic-${name}.gif`, copied(drawing)],
  ]),
);

/** The change against an earlier period: "s" shows it, "d" duplicates the column; "py" is the previous year. */
const variations = Object.fromEntries(
  Object.entries({ bar: 'chart-bar', pie: 'chart-pie', number: 'hash' }).flatMap(([look, name]) => {
    // Each drawing is made once and used twice, so the picture for a duplicated column is the
    // shown one passed through copied().
    const period = marked(icon(name), 'chevron-left');
    const year = marked(icon(name), 'calendar');
    // The key of the look goes into the file name and its value names the icon: number gives
    // svppnumber.gif, svpynumber.gif, dvppnumber.gif and dvpynumber.gif, all drawn from hash.
    return [
      [`svpp${look}.gif`, period],
      [`svpy${look}.gif`, year],
      [`dvpp${look}.gif`, copied(period)],
      [`dvpy${look}.gif`, copied(year)],
    ];
  }),
);

/**
 * The spread parts are still plain drawings here, so this one call gives them all their size. The
 * keys of functions go into the names letter by letter, so a spelling such as Acumulated must
 * stay. The CompPeriods pictures mark the previous year with a double chevron, where the
 * variations use a calendar.
 */
export const functionPictures: Pictures = pictures(16, {
  ...seeAs,
  'duplic-label.gif': copied(icon('tag')),
  ...variations,
  'variation.gif': icon('arrows-up-down'),
  'var_icon.gif': icon('arrow-big-up'),
  'var_bar.gif': icon('chart-bar'),
  'var_pie.gif': icon('chart-pie'),
  'trend.gif': icon('math-integral'),
  'KPI.gif': icon('heartbeat'),
  'CompPeriods-AcumPeriod.gif': marked(icon('calendar'), 'plus'),
  'CompPeriods-PrevPeriod.gif': marked(icon('calendar'), 'chevron-left'),
  'CompPeriods-PrevYear.gif': marked(icon('calendar'), 'chevrons-left'),
  'CompPeriods-AcumPeriodPrevYear.gif': marked(icon('history'), 'plus'),
});
