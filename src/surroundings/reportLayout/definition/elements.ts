/** The properties of an element by their names, which menus and dialogs use, and their places in the stored texts. */
import type { StoredElement } from './bands';
import { type Places, readKnown, readList, valueText, writeKnown, writeList } from './settings';

/** What stands in `Rep_type`, and in the stored texts. */
export const ELEMENT_TYPES = {
  RepLabel: 0,
  RepDimension: 1,
  RepIndicator: 2,
  RepTotal: 3,
  RepCalculated: 4,
  RepDimensionAtt: 5,
  RepVariable: 6,
  RepImage: 7,
  RepLine: 8,
  RepChart: 9,
  RepGauge: 10,
  RepPBar: 11,
} as const;

/** Not a drawing. */
export function isText(type: number): boolean {
  return type <= ELEMENT_TYPES.RepVariable;
}

/** Each with the value that a new element has. Colours are six digits, or -1 for none. */
export const NEW_ELEMENT = {
  /** Unique on its band: other elements, the order of rows and formulas name it. */
  Rep_id: '',
  /** Also that of the variable, for an element that is one. */
  Rep_name: '',
  Rep_caption: '',
  /** The dimension or the indicator, and its cube. */
  Rep_key: '',
  Rep_cubekey: '',
  /** A cube or a concept. */
  Rep_subtype: 0,
  Rep_format: '',
  Rep_bNotNumeric: false,

  Rep_left: 0,
  Rep_top: 0,
  Rep_width: 100,
  Rep_height: 20,
  Rep_visible: true,
  /** Left, centred or right. */
  Rep_Alignment: 0,
  /** Of a line, the colour where it begins, and then that where it ends. */
  Rep_BackColor: 'FFFFFF',
  Rep_ForeColor: '000000',
  /** Of a progress bar, its style. */
  Rep_BorderColor: '000000',
  /** None, normal, raised or sunken. */
  Rep_BorderType: 0,
  Rep_BorderWidth: 1,
  /** Of a line, its style, "@" and its direction. */
  Rep_FontName: '',
  Rep_FontSize: 12,
  Rep_FontBold: false,
  Rep_FontItalic: false,
  Rep_FontUnderline: false,
  Rep_bWordWrap: false,
  /** Behind a text, and whether it fills the element. */
  Rep_Picture: '',
  Rep_bPicStreched: true,
  /** Of an image, the same two. */
  Rep_image: '',
  Rep_picstretched: false,
  /** The colours of a progress bar. */
  Rep_color_I1: '',
  Rep_color_I2: '',
  Rep_ShowDecimals: false,

  /** Database, average, maximum, minimum or sum. */
  Rep_TotalType: 0,
  Rep_Periodkey: '',
  Rep_InitialDate: '',
  Rep_FinalDate: '',
  Rep_bUseReportDate: true,
  Rep_filter: '',
  Rep_levels: '',
  /** What the values are shown as, and for a variation since when, and whether as an icon. */
  Rep_nMask: 0,
  Rep_nVariationType: 0,
  Rep_nTypeVar: 0,
  Rep_formula: '',
  Rep_bCalcPiv: false,

  Rep_bShowAsImage: false,
  Rep_bShowKeys: false,
  /** A label in a section whose columns are repeated for the members of a dimension, and which dimension. */
  Rep_bPivotValue: false,
  Rep_bEachPivot: false,
  Rep_sPivotGroup: '',
  Rep_bEachCut: false,
  Rep_bAsVariable: false,
  Rep_bPivResumen: false,
  Rep_ChartWizard: '',
  /** The elements that a chart or a gauge shows, by `Rep_id`. */
  Rep_sElems: '',
  Rep_Gauge: '',

  /** Which rows show by the values of this indicator. */
  Rep_nVisibility: 0,
  Rep_PersonalizedFilterType: 0,
  Rep_PersonalizedFilterValue: '',
  Rep_PersonalizedFilterDimension: '',
  Rep_PersonalizedFilterUseAverage: false,
  Rep_PersonalizedFilterInQuery: true,
  Rep_nAlarm: 0,
  /** The reports, and of a label the section, that it leads to. */
  Rep_sLinker: '',
  Rep_sLinkerSec: '',
  /** A template has brought it. */
  isFromTemplate: false,
};

export type ElementProperties = typeof NEW_ELEMENT;

const LOOK: Places<ElementProperties> = [
  'Rep_left',
  'Rep_top',
  'Rep_width',
  'Rep_height',
  'Rep_BackColor',
  'Rep_ForeColor',
  'Rep_FontBold',
  'Rep_FontItalic',
  'Rep_FontUnderline',
  'Rep_FontSize',
  'Rep_FontName',
  'Rep_Picture',
  'Rep_bPicStreched',
  'Rep_Alignment',
  'Rep_BorderColor',
  'Rep_BorderType',
  'Rep_BorderWidth',
  'Rep_visible',
];

const DATA: Places<ElementProperties> = [
  'Rep_id',
  'Rep_key',
  'Rep_name',
  'Rep_format',
  'Rep_filter',
  'Rep_levels',
  'Rep_Periodkey',
  'Rep_InitialDate',
  'Rep_FinalDate',
  'Rep_bUseReportDate',
  'Rep_TotalType',
  'Rep_nVisibility',
  'Rep_nAlarm',
  'Rep_nMask',
  'Rep_subtype',
  'Rep_cubekey',
  '',
  'Rep_bNotNumeric',
  'Rep_nVariationType',
  'Rep_nTypeVar',
];
const MEMBER: Places<ElementProperties> = ['Rep_id', 'Rep_name', 'Rep_key'];

const FIELDS: Readonly<Record<number, Places<ElementProperties>>> = {
  [ELEMENT_TYPES.RepLabel]: ['Rep_id', 'Rep_name', 'Rep_caption'],
  [ELEMENT_TYPES.RepDimension]: MEMBER,
  [ELEMENT_TYPES.RepDimensionAtt]: MEMBER,
  [ELEMENT_TYPES.RepIndicator]: DATA,
  [ELEMENT_TYPES.RepTotal]: DATA,
  [ELEMENT_TYPES.RepCalculated]: ['Rep_id', 'Rep_name', 'Rep_formula', 'Rep_format', '', 'Rep_bCalcPiv'],
};
const OTHER_FIELDS: Places<ElementProperties> = ['Rep_id', 'Rep_name'];

export function readProperties({ type, fields, look, more }: StoredElement): ElementProperties {
  const listed = { ...readList(fields, fieldsOf(type), NEW_ELEMENT), ...readList(look, LOOK, NEW_ELEMENT) };
  return { ...readKnown(more, NEW_ELEMENT), ...listed };
}

/** The stored element with what has changed: a property that nobody touched stays as it was written. */
export function writeProperties(stored: StoredElement, now: Readonly<ElementProperties>): StoredElement {
  const fields = fieldsOf(stored.type);
  const listed = new Set<string>([...fields, ...LOOK]);
  const others = Object.fromEntries(Object.entries(NEW_ELEMENT).filter(([name]) => !listed.has(name)));
  return {
    type: stored.type,
    fields: writeList(stored.fields, fields, NEW_ELEMENT, now),
    look: writeList(stored.look, LOOK, NEW_ELEMENT, now),
    more: writeKnown(stored.more, others, now),
  };
}

/** All of the look, also what new elements have and no text tells. */
export function lookOf(now: Readonly<ElementProperties>): string[] {
  return LOOK.map((name) => (name ? valueText(now[name]) : ''));
}

function fieldsOf(type: number): Places<ElementProperties> {
  return FIELDS[type] ?? OTHER_FIELDS;
}
