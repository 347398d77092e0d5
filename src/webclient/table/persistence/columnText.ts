/** How a column is saved: its fields, then a section behind each of these tags. */
import { columnFields } from '../definition/columnFields';
import { columnJoint, escapedText, readFields, unescaped, writeFields } from '../definition/fields';
import { cBIFLXTable } from '../grid/grid';
import { NFT_Dimension } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { splitByPeriod } from '../model/column/periods';
import { readConditionalFormats } from '../model/conditionalFormat';
import { sectionsBehind } from './sections';

const TAGS = [
  '#Colors#',
  '#SubTotPColors#',
  '#TotPColors#',
  '#PivColsVis#',
  '#DynProp#',
  '#TempInf#',
  '#TCFilters#',
  '#aVisibilities#',
] as const;
const FORMAT_VERSION = 1;

const FORMATS = ['Header', 'Data', 'Guidelines', 'Subtotal', 'Total'] as const;
const FORMAT_FIELDS = ['BackColor', 'ForeColor', 'FontName', 'FontSize', 'Picture'] as const;

export const columnText = {
  _Save(this: cJovrelTableColumn, separator = columnJoint.separator, standIn = columnJoint.standIn): string {
    const sections = [
      this._getMDColor(separator, this.Colors),
      this._getMDColor(separator, this.SubTotPColors),
      this._getMDColor(separator, this.TotPColors),
      Object.entries(this.aPivColsVis)
        .map((entry) => entry.join('_XWPipe_'))
        .join('_XWSep_'),
      this.sDynProp,
      this._saveTemp(),
      this._saveTCFilter(separator, standIn),
      this._saveVisibilities(separator, standIn),
    ];
    const { bOrigVisible = this.bVisible } = this; // what it shows for the moment isn't kept
    const periods = { ...splitByPeriod(this), oFI: this._getSaveFI(), oFF: this._getSaveFF() };
    const values = { ...this, bVisible: bOrigVisible, ...periods };
    for (const part of ['sName', 'sFormat'] as const) {
      if (this.bUseOriginalFormat && values[part] === this.indicatorLook[part]) values[part] = '';
    }
    const tagged = TAGS.map((tag, index) => tag + sections[index]);
    return writeFields(columnFields, { separator, standIn }, values, FORMAT_VERSION) + tagged.join('');
  },

  _restore(this: cJovrelTableColumn, saved: string): void {
    const [
      fields = '',
      colours = '',
      ofSubtotals = '',
      ofTotals = '',
      clones = '',
      formats = '',
      ,
      filters = '',
      rules = '',
    ] = sectionsBehind(saved, TAGS);
    Object.assign(this, readFields(columnFields, columnJoint, fields));
    this.bPlotted = this.bPlottedOriginal;
    this._restoreVisibilities(rules);
    this._restoreTCFilter(filters);
    this.sDynProp = formats;
    this.aDynamicProps = readConditionalFormats(formats);
    this.Colors = formatsFrom(this, colours);
    this.SubTotPColors = formatsFrom(this, ofSubtotals);
    this.TotPColors = formatsFrom(this, ofTotals);
    this.aPivColsVis = Object.fromEntries(
      nonBlank(clones.split('_XWSep_')).map((entry) => {
        const [clone = '', visibility = ''] = entry.split('_XWPipe_');
        return [clone, visibility];
      }),
    );
    this.bAtributes = false;
    this.Atribs = this.nType === NFT_Dimension && this.sAtributes ? this.sAtributes.split(',') : [];
    this.WAtribs = Object.fromEntries(this.Atribs.map((attribute) => [attribute, 0]));
  },

  /** Always the same; nobody reads it. */
  _saveTemp(this: cJovrelTableColumn): string {
    return '|';
  },

  /** Colours and fonts, format after format. */
  _getMDColor(this: cJovrelTableColumn, separator: string, colours: cBIFLXTable | null): string {
    if (!colours) return '';
    return FORMATS.flatMap((format) =>
      FORMAT_FIELDS.map((field) => String(colours[format][field]).replaceAll('@', '_XWArr_')),
    ).join(separator);
  },

  /** A shorter text leaves the rest as it is. */
  _setMDColor(this: cJovrelTableColumn, saved: string, colours: cBIFLXTable): void {
    for (const [place, text] of saved.split(columnJoint.separator).entries()) {
      const format = FORMATS[Math.floor(place / FORMAT_FIELDS.length)];
      const field = FORMAT_FIELDS[place % FORMAT_FIELDS.length];
      if (!format || !field) return;
      if (field === 'FontSize') colours[format].FontSize = Number.parseFloat(text) || colours[format].FontSize;
      else colours[format][field] = text.replaceAll('_XWArr_', '@');
    }
  },

  /** The filters of a chronological table, by cube. */
  _saveTCFilter(this: cJovrelTableColumn, separator = columnJoint.separator, standIn = columnJoint.standIn): string {
    const filters = Object.entries(this.aTCFilters).flatMap(([cube, filter]) => {
      const levels = this.aTCLevels[Number(cube)];
      return filter && levels !== undefined ? [`${cube}|${levels}|${escapedText(filter, { separator, standIn })}`] : [];
    });
    return filters.join('_XWFilter_');
  },

  _restoreTCFilter(this: cJovrelTableColumn, saved: string): void {
    this.aTCFilters = {};
    this.aTCLevels = {};
    for (const entry of nonBlank(unescaped(saved, columnJoint).split('_XWFilter_'))) {
      const [cube = '', levels = '', ...filter] = entry.split('|');
      const key = Number.parseInt(cube, 10);
      if (!(key > 0) || !filter[0]) continue;
      this.aTCFilters[key] = filter.join('|');
      this.aTCLevels[key] = levels;
    }
  },

  /** The column's own rules about which rows are shown. */
  _saveVisibilities(
    this: cJovrelTableColumn,
    separator = columnJoint.separator,
    standIn = columnJoint.standIn,
  ): string {
    return Object.entries(this.aVisibilities)
      .filter(([, rule]) => rule)
      .map(([key, rule]) => `${key}_XWSep_${escapedText(rule, { separator, standIn })}`)
      .join('_XWFilter_');
  },

  _restoreVisibilities(this: cJovrelTableColumn, saved: string): void {
    this.aVisibilities = Object.fromEntries(
      nonBlank(unescaped(saved, columnJoint).split('_XWFilter_')).map((entry) => {
        const [key = '', ...rule] = entry.split('_XWSep_');
        return [key, rule.join('_XWSep_')];
      }),
    );
  },
};

function formatsFrom(column: cJovrelTableColumn, saved: string): cBIFLXTable | null {
  if (saved.trim() === '') return null;
  const colours = new cBIFLXTable();
  column._setMDColor(saved, colours);
  return colours;
}

function nonBlank(texts: readonly string[]): string[] {
  return texts.filter((text) => text.trim() !== '');
}
