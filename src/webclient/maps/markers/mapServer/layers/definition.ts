/** How a layer is kept as a text: its look, and the indicators that feed it. */

export interface Layer {
  title: string;
  /** Its name on the map server. */
  layer: string;
  type: string;
  /** The column of the map that the data refer to. */
  column: string;
  indicators: readonly LayerIndicator[];
}

export interface LayerIndicator {
  /** The indicator's key. */
  key: string;
  /** Cube, dimension, period and indicator: "C7,D10,PK4,PD2008-06-01,I12". */
  data: string;
  /** What its column is for: "colref", "coltheme", "longitud", "latitud" or, as most are, "datos". */
  role: string;
}

const BEFORE_INDICATORS = '@Layer@';
/** Relative periods have a comma in them. */
const DATA = /^C(?<cube>[^,]*),D(?<dimension>[^,]*),PK[^,]*,PD.*,I(?<indicator>[^,]*)$/;

export function layerText({ title, layer, type, column, indicators }: Layer): string {
  return [title, layer, type, column].join('|') + BEFORE_INDICATORS + indicatorsText(indicators);
}

export function indicatorsText(indicators: readonly LayerIndicator[]): string {
  return indicators.map(({ data, role }) => `${data},T${role}`).join('@');
}

export function readLayer(text: string): Layer {
  const end = text.lastIndexOf(BEFORE_INDICATORS);
  const head = text.slice(0, end).split('|');
  const [layer = '', type = '', column = ''] = head.slice(-3);
  const indicators = text
    .slice(end + BEFORE_INDICATORS.length)
    .split('@')
    .filter(Boolean)
    .map(readIndicator);
  return { title: head.slice(0, -3).join('|'), layer, type, column, indicators };
}

function readIndicator(text: string): LayerIndicator {
  const end = text.lastIndexOf(',T');
  const data = text.slice(0, end);
  return { key: keysIn(data).indicator, data, role: text.slice(end + 2) };
}

export function keysIn(data: string): { cube: string; dimension: string; indicator: string } {
  const { cube = '', dimension = '', indicator = '' } = DATA.exec(data)?.groups ?? {};
  return { cube, dimension, indicator };
}
