/**
 * How a cell looks. Thousands of cells look alike and share one of these, which therefore never changes: `with` gives
 * the look that differs in one value, and for the same values always the same one. So what follows from looks alone,
 * such as the style of a painted cell, can be worked out once for each.
 */
export class CellLook {
  readonly BackColor: string = 'FFFFFF'; // colours are six hexadecimal digits without "#", or "transparent"
  readonly ForeColor: string = '000000';
  readonly FontBold: boolean = false;
  readonly FontItalic: boolean = false;
  readonly FontUnderline: boolean = false;
  readonly FontSize: number = 12; // in pixels
  readonly FontName: string = 'calibri';
  readonly Picture: string = ''; // image behind the text: an alarm's or a stripe's
  readonly PicDynProp: string = ''; // image of a conditional format
  readonly Alignment: number = 2; // 0 left, 1 centre, 2 right
  readonly bSetBackColor: boolean = false; // an alarm or a style gave it a background other than white
  readonly bSetForeColor: boolean = false; // an alarm or a style gave it a colour other than black
  readonly bPautado: boolean = false; // it has the colour of stripes
  readonly bApplyDynProp: boolean = false; // a conditional format styled it

  /** The looks that were asked for before, by field and its value. */
  readonly #others = new Map<LookField, Map<unknown, CellLook>>();

  with<Name extends LookField>(name: Name, value: CellLook[Name]): CellLook {
    if (this[name] === value) return this;
    const known = this.#others.get(name);
    const other = known?.get(value) ?? shared(Object.assign(new CellLook(), this, { [name]: value }));
    if (known) known.set(value, other);
    else this.#others.set(name, new Map([[value, other]]));
    return other;
  }
}

export type LookField = Exclude<keyof CellLook, 'with'>;

const looks = new Map<string, CellLook>();

/** The one look with these values. */
function shared(look: CellLook): CellLook {
  const values = JSON.stringify(look);
  const known = looks.get(values) ?? look;
  looks.set(values, known);
  return known;
}

export const PLAIN_LOOK = shared(new CellLook());
