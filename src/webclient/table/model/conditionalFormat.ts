/** How a cell looks while a condition holds. */
export class cDynProp {
  nType: string; // kind of the format
  sName: string; // as shown in menus
  sFormula: string; // the condition; "|" stands in it as `_XWPipe_`
  sImage: string;
  bBold: boolean;
  bUnderline: boolean;
  bItalic: boolean;
  sForecolor: string; // may begin with "#"
  sBackcolor: string; // "transparent" leaves the cell's own

  /** Takes it from its saved form, joined by "|". */
  constructor(saved: string) {
    const [type = '', name = '', formula = '', , image = '', bold, underline, italic, foreColor = '', backColor = ''] =
      saved.split('|');
    this.nType = type;
    this.sName = name;
    this.sFormula = formula;
    this.sImage = image;
    this.bBold = isOn(bold);
    this.bUnderline = isOn(underline);
    this.bItalic = isOn(italic);
    this.sForecolor = foreColor;
    this.sBackcolor = backColor;
  }
}

/** The formats of a column, in the order in which their conditions are tried. */
export function readConditionalFormats(saved: string): cDynProp[] {
  return saved
    .split('_XWSep_')
    .filter(Boolean)
    .map((format) => new cDynProp(format));
}

function isOn(text = ''): boolean {
  return ['1', 'true', 'verdadero'].includes(text.trim().toLowerCase());
}
