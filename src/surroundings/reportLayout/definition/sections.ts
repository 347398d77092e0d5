/** The settings of a section by their names, each with the value that a new section has. */
export const NEW_SECTION = {
  /** Texts of other elements lead to it by this. */
  id: '',
  section_name: '',
  /** A cube or a concept, and which; -1 for none. */
  subtype: 0,
  isConcept: false,
  cubekey: -1,

  /** The dimensions whose members make columns, joined by commas, and the order of these members. */
  sPivots: '',
  sPivOrderKeys: '',
  bShowPivotTotal: false,
  /** The gap between these columns in pixels; below 0 it is the one that the report has. */
  nPivSep: -1,

  /** For the body and each group break: by which element, and in which direction. */
  nIdOrder: '',
  /** The direction where `nIdOrder` is no more than the id of an element. */
  bOrderDesc: false,
  bOrderByKey: false,
  sAdvancedOrder: '',
  filter: '',
  levels: '',
  nAttDate: -1,
  /** Its data end with the period of the report. */
  bUseFF: false,

  /** The next section begins a page. */
  bAlone: false,
  /** 0 for a size of its own, or one of `PAGE_SIZES`. */
  nPageSize: 1,
  nPageW: 816,
  nPageH: 1056,
  nBodyMinH: 0,
  /** Lines that guide the eye along the rows. */
  bPautado: false,
  ColorPautado: 'FFFFFF',
  sTotalTitle: '',
};

export type SectionSettings = typeof NEW_SECTION;

/** Letter, legal, A3, A4 and A5, upright, with 96 pixels to an inch. */
export const PAGE_SIZES: Readonly<Record<number, readonly [width: number, height: number]>> = {
  1: [816, 1056],
  2: [816, 1344],
  3: [1122, 1587],
  4: [793, 1122],
  5: [559, 793],
};
