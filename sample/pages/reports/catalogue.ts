/** What authors of reports can choose from, besides the cube itself. */
import { sales } from '../../business/cube';
import { latitude, longitude } from '../../business/places';
import type { Language } from '../../server/language';
import { type Finished, globals } from '../../server/markup';

const FONTS = ['Calibri', 'Arial', 'Courier New', 'Georgia', 'Times New Roman', 'Verdana'];
/** The members of the cube's dimensions have attributes. */
const RELATIONAL = 3;
const ORDER_DATE = 103;

/** The same business once more, as a list of orders in place of a cube. */
const orders = { key: 21, name: 'Orders', type: 0 };

export function reportCatalogue({ texts }: Language): Finished {
  const { key, name, dimensions, indicators } = sales;
  const columns = [...dimensions, ...indicators];
  return globals({
    sFontDefault: FONTS[0],
    aFontsKeys: FONTS.map((font) => `FONT_T${font}`),
    aFontsNames: ['', ...FONTS],
    aCubeIds: [key],
    aCubeNamesUser: [name],
    aCubeTypes: [RELATIONAL],
    aAttDates: { [key]: [[ORDER_DATE, texts[301]]] },
    aConceptIds: [orders.key],
    aConceptName: [orders.name],
    aConceptTypes: [orders.type],
    aAttributeIds: { [key]: [longitude, latitude], [orders.key]: columns.map((column) => column.key) },
    aAttributeNames: { [key]: [texts.longitud, texts.latitud], [orders.key]: columns.map((column) => column.name) },
    aAttributeMetrics: { [key]: [false, false], [orders.key]: columns.map((column) => 'measure' in column) },
  });
}
