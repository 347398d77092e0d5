import type { Paint } from '../colours/paint';
import type { oCG_Pyramid } from '../definition/formerAnimation';
import { oAxis } from './axis';
import type { oLegend } from './legend';
import { oSeries } from './series';
import { oTitle } from './textLook';

/** What a chart looks like and shows, ready to be drawn. A new one is made for every drawing. */
export class oChart {
  animation: false | { enabled: true; duration: number; easing: string } = false;
  backgroundColor: Paint = '#FFFFFF';
  height = 0; // 0: the usual size
  width = 0;
  usualWidth = 700; // of a chart on its page
  usualHeight = 370;
  widerBy: number | null = null; // scales are wider than their values by this share, and keep their odd numbers
  marginTop = 0; // the room around the plot
  marginRight = 0;
  marginBottom = 0;
  marginLeft = 0;
  plotBackgroundColor: Paint | null = null;
  renderTo = 'TDN0_CHART'; // id of the element that holds the chart
  type = 'area'; // while the chart is put together its gallery text, in the end a `ChartKind`
  ZoomXY = false; // dragging a rectangle zooms into it
  MultiSelect = false; // dragging a rectangle selects its points
  bSyncToCompsWithJS = false; // a click changes other components, in place of drilling
  bOnlyChart = false; // no title, no axes, no grid
  bBubbleXYZ = false; // bubbles that stand for three series: places and size
  bBubble = false;
  BubbleSizeFactor = 0; // below 0 bubbles are larger
  bScatter = false;
  stacking: 'normal' | 'percent' | null = null;
  innerSize = '0%'; // the hole of a pie
  slicedOffset = 1; // how far slices are pulled out when the pie doesn't say
  parentChart = ''; // of a small chart in a cell: the chart that a click copies its series into
  neckWidth = '30%'; // of a funnel or pyramid
  neckHeight = '25%';
  funnelWidth = '90%';
  colors: Paint[] = []; // of the points of a funnel or pyramid
  grouping = true; // bars of different series stand side by side
  bIWasParetto = false; // bars with a line of the share that they have reached
  sSparklingType: '' | 'trend' | 'bullet' = ''; // a small chart in a table cell
  dTotalParetto = 0;
  bTipoRuzet = false; // the steps from one series to another
  bSemiTrans = 0; // how transparent colours are, in percent; an old 1 means 50
  bBarInc = false; // bars show the change from the point before
  indName = ''; // the indicator of a pie or of steps between series
  labelMinToShow = 0; // smaller values have no label
  bHideLastZeros = false; // trailing zeros and empty values, all zeros, all empty values are not drawn
  bHideAllZeros = false;
  bHideAllNulls = false;
  bCluster = false; // series stand behind one another in three dimensions
  v3D_enabled = false;
  v3D_alpha = 3; // tilt in degrees
  v3D_beta = 0; // turn in degrees
  v3D_depth = 25;
  v3D_viewDistance = 0;
  bLegendFromLegendPoint = false; // the legend of series lists the points
  oPyramid: ChartOptions | null = null;
  cmd: '' | 'IWasScatter' = ''; // dots of a chronological table, drawn as lines without width
  bPOINTS_Exceeded = false; // there were more points, or series, than the dashboard allows
  bSERIES_Exceeded = false;
  nSeries = 0;
  maximizar = false; // the plot takes all the room there is
  colorTemplate = -1; // number of the palette; -1 that of the table
  iChartG8 = 0; // what made the chart: 3 the web designer
  aSerColor: SeriesColour[] = []; // of the series, or of the points where these have their own
  aLinkedColors: Record<string, SeriesColour> = {}; // colours that a series or point always has, by its identity
  bPolar = false;
  zoom = 0; // factors of size; 0 none
  expand = 0;
  bColorsUpdated: 0 | 1 = 0; // the colours are others than those saved
  tempValues: { addStack100?: number } = {}; // room that was added for the totals of a stack
  iTotalStacked = 0; // stacks show their totals: 1 bars, 2 areas, 3 both
  gapPoint = ''; // between groups of points: "none", "small" or "normal"
  Title = new oTitle();
  AxisY = new oAxis();
  AxisY2 = new oAxis();
  PieInf = new oPieProps();
  legendPoint: oLegend | null = null; // the categories, numbered
  AxisX = new oAxis();
  Legend: oLegend | null = null; // the series
  Series = new oSeries();
}

/** Stored colours, -1 for a place without one. */
export type SeriesColour = string | number;

/** The options added to charts later, with the version of this one as a number. */
export type ChartOptions = Omit<oCG_Pyramid, 'chartUpdateCtrl'> & { chartUpdateCtrl: number };

export class oPieProps {
  Exp: string[] = []; // by slice, above 0 when it is pulled out
  Depth = '';
  Icons = '';
  Texture = '';
  Layout = 'layCIR!Text!5,35,0,0,0,3'.split(','); // which texts the slices have, the hole (6) and the gap (7)
  Fmt = ''; // mask of the percentages
  Style = ''; // effect on the colours of slices and areas
  Rotation: number | string = 0;
  StartAngle: number | string = 0;
  TwoLines: number | string = 0; // 1: the labels have two lines
}
