/** What a table, a value cell or a view hands to the drawing of its chart. Lists are joined texts. */
export interface ChartPacket {
  srcChartGUI: string; // definition of the chart; of a bullet the columns it shows
  srcChartData: string | BulletData; // the series with their values
  srcSerieID?: string; // identities of the columns, joined by "@XWSep@"
  srcChartDataKey?: string; // identities and names of the series, joined by "&XWSSep&"
  srcChartDataDesc?: string;
  srcPoints?: string; // names of the points, joined by "_XWSSep_" like the four lists below
  srcPointsID?: string; // member keys
  srcPointsIDKey?: string;
  srcPointsIDRow?: string; // rows
  srcTooltipFmtAll?: string; // masks of all values
  srcProps?: string; // alarms of the values, as JSON
  srcCrono?: boolean | number; // the table has its indicators in rows
  srcParam?: string; // of a Venn view, what clicks on the totals do
  bVisibility?: number; // the table hides rows by a rule
  srcColID?: string; // ids of the columns, joined by "@"
  bRead?: number; // a view has taken over the data
  isCut?: boolean; // the table has more rows than charts can show

  /** Added by who makes the packet himself, and by the drawing. */
  id?: string; // the element to draw into
  renderTo?: string;
  srcEASOption?: string; // what is asked of the chart, and its value
  srcEASNewValue?: string;
  sparklingType?: 'trend' | 'bullet'; // a small chart in a table cell
  parentChart?: string; // the chart that it belongs to
  incScala?: number; // the scale is wider by this share
}

/** What the columns of a row show, by their ids. */
export type BulletData = Record<string, { name: string; fmt: string; val: number }>;

/** Packets travel as JSON, in which "#024;" may stand for "$". */
export function readPacket(text: string): ChartPacket {
  return JSON.parse(text.replaceAll('#024;', '$'));
}
