/** Which of the server's pages has the properties of a component, and how the panel is titled. */
import { page } from '../../../../page';
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_CHART,
  FT_CHARTCELL,
  FT_DIMENSION,
  FT_ENLAZADOR,
  FT_GAUGE,
  FT_GROUP,
  FT_HTML,
  FT_IMAGE,
  FT_LINE,
  FT_MAP,
  FT_OPERANDO,
  FT_OPERANDO_DIVISOR,
  FT_PANEL,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_SLIDE,
  FT_SPINPERIODO,
  FT_TEXT,
  LAST_PIVOT_TABLE,
} from '../../../common/components/componentTypes';
import { getMapCategoryName } from '../../../maps/services/mapKinds';
import '../../../common/texts/table';
import { PLACES } from '../../../common/components/componentSettings';
import { getWDCompName } from '../componentName';
import { chronologicalColumnPage, pivotColumnPage } from './columnPages';
import { designer, propertyOf } from './designerValues';
import { SEVERAL, type Subject } from './subject';

export interface PropertiesPage {
  address: string;
  title: string;
}

/** The kind of linker that is a rich text. */
const RICH_TEXT = 43;

/** None for a type without properties. What the designer doesn't know of a component is an error. */
export function pageAbout(subject: Subject): PropertiesPage | undefined {
  return makers[subject.type]?.(subject);
}

type Maker = (subject: Subject) => PropertiesPage;

/** The label is looked up when the page is asked for, as is the language. */
const simple =
  (address: string, label: () => string): Maker =>
  ({ number }) => ({ address, title: `${label()} ${number}` });

const named =
  (address: string, label: () => string): Maker =>
  ({ type, number }) => ({ address, title: `${label()} ${number}: ${getWDCompName(type, `${type}_${number}`)}` });

const makers: Partial<Record<string, Maker>> = {
  [FT_CELDAPLUS]: named('editcellwiz.php', () => page.ML.Cell),
  [FT_PROGRESSBAR]: named('editpbarwiz.php', () => page.ML.Progress_Bar),
  [FT_BANNER]: named('editbanwiz.php', () => page.ML.Banner),
  [FT_GAUGE]: named('editvelwiz.php', () => page.ML.Gauge),
  [FT_CHART]: chart,
  [FT_CHARTCELL]: chart,
  [FT_LINE]: simple('editlinewiz.php', () => page.ML[218]),
  [FT_MAP]: map,
  [FT_DIMENSION]: simple('editdimwiz.php', () => page.ML[354]),
  [FT_OPERANDO]: simple('editopewiz.php', () => page.ML[539]),
  [FT_OPERANDO_DIVISOR]: simple('editopdwiz.php', () => page.ML[540]),
  [FT_SPINPERIODO]: simple('editperwiz.php', () => page.ML[756]),
  [FT_TEXT]: simple('edittxtwiz.php', () => page.ML[715]),
  [FT_IMAGE]({ number }) {
    const isPhoto = String(propertyOf(`${FT_IMAGE}_${number}`, PLACES.image.photo) ?? '') !== '';
    return { address: 'editimgwiz.php', title: `${isPhoto ? page.ML.foto : page.ML[361]} ${number}` };
  },
  [FT_PANEL]: simple('editpanelwiz.php', () => page.ML.panel),
  [FT_ENLAZADOR]({ number }) {
    const isRichText = Number(propertyOf(`${FT_ENLAZADOR}_${number}`, PLACES.text.link)) === RICH_TEXT;
    return isRichText
      ? { address: 'editadvenlwiz.php', title: `${page.ML.richtext} ${number}` }
      : { address: 'editenlwiz.php', title: `${page.ML[783]} ${number}` };
  },
  [FT_ANF](subject) {
    const cube = propertyOf(`${FT_ANF}_${subject.number}`, PLACES.table.cube);
    const own = { address: `edittdwiz.php?Cube=${cube}`, title: `${page.ML.Dynamic_Table} ${subject.number}` };
    return { ...own, ...pivotColumnPage(subject.column, cube) };
  },
  [FT_PHYS_TABLE](subject) {
    const cube = propertyOf(`${FT_PHYS_TABLE}_${subject.number}`, PLACES.table.cube);
    const title = `${page.ML.Mult_Table} ${subject.number}`;
    return { address: `edittcwiz.php?Cube=${cube}`, title, ...chronologicalColumnPage(subject.column, title) };
  },
  [SEVERAL]: () => ({ address: 'editmultiselwiz.php', title: page.ML[577] }),
  [FT_HTML]: () => ({ address: 'edithtmlwiz.php', title: 'HTML' }),
  [FT_GROUP]: simple('editgroupwiz.php', () => page.ML[679]),
  [FT_SLIDE]: simple('editsliderwiz.php', () => page.ML.slider),
};

/** Those of pivot tables work with their cube. */
function chart({ type, number }: Subject): PropertiesPage {
  const isOfPivotTable = type === String(FT_CHART) && Number(number) < LAST_PIVOT_TABLE;
  const query = isOfPivotTable ? `?Cube=${propertyOf(`${FT_ANF}_${number}`, PLACES.table.cube)}` : '';
  return { address: `editchartwiz.php${query}`, title: `${page.ML.Chart} ${number}` };
}

/** A map whose tooltips are a table has the properties of both on one page. */
function map({ number }: Subject): PropertiesPage {
  const drawn = designer().oXylarMaps?.[`MapReg${number}`];
  if (!drawn) throw new Error(`The dashboard has no map ${number}.`);
  const { effect } = drawn;
  const title = getMapCategoryName(effect);
  const table = String(propertyOf(`${FT_MAP}_${number}`, PLACES.map.table) ?? '');
  if (!table) return { address: `editMapWiz.php?effect=${effect}`, title };
  const component = table.replace('TD', `${FT_ANF}_`);
  const contents = String(propertyOf(`${FT_MAP}_${number}`, PLACES.map.contents) ?? '');
  if (!drawn.sMarkerInf || drawn.sMarkerInf === '-1') drawn.sMarkerInf = contents;
  const query = [
    `effect=${effect}`,
    `TDdata=${component}`,
    `DimIndKeysOnMap=${contents}|`,
    `Cube=${propertyOf(component, PLACES.table.cube)}`,
  ];
  return { address: `edittdwizMap.php?${query.join('&')}`, title };
}
