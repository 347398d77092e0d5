/** How a defined row is saved: its fields, then the formulas that it has for single columns. */
import { columnJoint, escaped, flag, readFields, text, writeFields } from '../definition/fields';
import { rowFields } from '../definition/rowFields';
import type { cJovrelTableRow } from '../model/row';
import { JOVRELColor } from '../model/rowColour';

const FORMULAS_TAG = '#ColMD#';
const FORMAT_VERSION = 1;

/** Of one column, behind its place. */
const formulaFields = { formula: escaped(text(1)), format: escaped(text(2)), isServers: flag(3) };
const FORMULA_LENGTH = 4;

export const rowText = {
  _Save(this: cJovrelTableRow, separator = columnJoint.separator, standIn = columnJoint.standIn): string {
    const joint = { separator, standIn };
    const fields = writeFields(rowFields, joint, { ...this, cColor: this.cColor._Save() }, FORMAT_VERSION);
    const formulas = Object.entries(this.aColFormulas).map(([place, formula = '']) => {
      const format = this.aColFormats[Number(place)] ?? this.sFormat;
      const isServers = this.aColCalcBD[Number(place)] ?? this.bCalcBD;
      return writeFields(formulaFields, joint, { formula, format, isServers }, place);
    });
    return formulas.length > 0 ? fields + FORMULAS_TAG + formulas.join(separator) : fields;
  },

  _restore(this: cJovrelTableRow, saved: string): void {
    const [fields = '', formulas = ''] = saved.split(FORMULAS_TAG);
    const { cColor, ...values } = readFields(rowFields, columnJoint, fields);
    Object.assign(this, values);
    this.cColor = new JOVRELColor();
    this.cColor._Restore(cColor);
    restoreFormulas(this, formulas.split(columnJoint.separator));
  },
};

function restoreFormulas(row: cJovrelTableRow, texts: readonly string[]): void {
  row.aColFormulas = {};
  row.aColFormats = {};
  row.aColCalcBD = {};
  for (let start = 0; start + FORMULA_LENGTH <= texts.length; start += FORMULA_LENGTH) {
    const saved = texts.slice(start, start + FORMULA_LENGTH).join(columnJoint.separator);
    const { formula, format, isServers } = readFields(formulaFields, columnJoint, saved);
    const place = Number.parseInt(saved, 10);
    row.aColFormulas[place] = formula;
    row.aColFormats[place] = format;
    row.aColCalcBD[place] = isServers;
  }
}
