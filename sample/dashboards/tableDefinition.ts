/** Writes the two texts in which the server keeps a table: its definition, and what it worked out besides. */
import { columnFields } from '../../src/webclient/table/definition/columnFields';
import { columnExtraFields, rowExtraFields, tableExtraFields } from '../../src/webclient/table/definition/extraFields';
import {
  columnJoint,
  type FieldValues,
  type Joint,
  readFields,
  tableJoint,
  writeFields,
} from '../../src/webclient/table/definition/fields';
import { rowFields } from '../../src/webclient/table/definition/rowFields';
import { tableFields } from '../../src/webclient/table/definition/tableFields';
import { NFT_Indicator } from '../../src/webclient/table/model/codes';
import { indicatorWith } from '../business/cube';

/**
 * Every setting may be left out, because the same type serves for a whole table and for a few
 * changes to one.
 */
export type TableSettings = Partial<FieldValues<typeof tableFields>>;
export type ColumnSettings = Partial<FieldValues<typeof columnFields>> & {
  /** Conditional formats, joined by "_XWSep_". */
  sDynProp?: string;
  /** Rules that a person can choose, which leave some of the rows. */
  sVisibilities?: string;
};
export type RowSettings = Partial<FieldValues<typeof rowFields>>;
export type TableExtra = Partial<FieldValues<typeof tableExtraFields>>;
interface Drillable {
  /** By the level of a row, where its values can be drilled into. */
  drillLevels?: readonly string[];
}
export type ColumnExtra = Partial<FieldValues<typeof columnExtraFields>> & Drillable;
export type RowExtra = Partial<FieldValues<typeof rowExtraFields>> & Drillable;

const FORMAT_VERSION = 1;

/** What follows the fields of a column, each behind its tag. */
const SECTIONS = [
  'Colors',
  'SubTotPColors',
  'TotPColors',
  'PivColsVis',
  'DynProp',
  'TempInf',
  'TCFilters',
  'aVisibilities',
];
/**
 * The sections that section and withSection accept. The other tags of SECTIONS serve only as
 * places where a section ends.
 */
type Section = 'Colors' | 'DynProp' | 'aVisibilities';

/**
 * Empty sections get their tag too: withSection replaces the text behind a tag that is there and
 * adds none.
 */
const columnSections = ({ sDynProp = '', sVisibilities = '' }: ColumnSettings) =>
  `#Colors##SubTotPColors##TotPColors##PivColsVis##DynProp#${sDynProp}#TempInf#|#TCFilters##aVisibilities#${sVisibilities}`;

/**
 * Each column ends with "#ColMD#" and each row with "#RowMD#", also the last one. That is why
 * reading drops the empty piece that splitting leaves behind the last tag.
 */
export function tableDefinition(
  table: TableSettings,
  columns: readonly ColumnSettings[],
  rows: readonly RowSettings[] = [],
  chart = '',
): string {
  const columnTexts = columns.map((column) => `${newColumn(column).text}#ColMD#`);
  const rowTexts = rows.map((row) => `${writeFields(rowFields, columnJoint, row, FORMAT_VERSION)}#RowMD#`);
  const settings = writeFields(tableFields, tableJoint, table, FORMAT_VERSION);
  return `${settings}#TabMD#${columnTexts.join('')}#ColsMD#${rowTexts.join('')}#RowsMD##VarsMD##CommMD##TCDimFilter#${chart}`;
}

/**
 * The settings are written to text and read back by the constructor, so a new column is in the
 * same state as one from a saved definition.
 */
export function newColumn(column: ColumnSettings): DefinedColumn {
  return new DefinedColumn(writeFields(columnFields, columnJoint, column, FORMAT_VERSION) + columnSections(column));
}

/** How its chart looks stands at the end. */
export function withChart(definition: string, chart: string): string {
  // The replacement is a function, so that a "$&" or "$1" in the chart's text is taken as it is. A
  // definition without the tag comes back unchanged.
  return definition.replace(/(#TCDimFilter#).*$/s, (_, tag: string) => tag + chart);
}

/** The columns of a definition: the person may have added some and taken others out. */
export function definedColumns(definition: string): DefinedColumn[] {
  // The s flag lets the columns contain line breaks. If the tags are not there, columns is empty
  // and so is the result.
  const [, columns = ''] = /#TabMD#(.*)#ColsMD#/s.exec(definition) ?? [];
  return columns
    .split('#ColMD#')
    .filter(Boolean)
    .map((text) => new DefinedColumn(text));
}

export function columnsIn(definition: string): ColumnSettings[] {
  return definedColumns(definition).map(({ settings }) => settings);
}

/** A column of a definition, which keeps what it has besides its settings. */
export class DefinedColumn {
  /**
   * Read only from what stands before "#Colors#". Use section for the conditional formats and the
   * choosable rules.
   */
  readonly settings: ColumnSettings;

  constructor(readonly text: string) {
    this.settings = readFields(columnFields, columnJoint, text.replace(/#Colors#.*/s, ''));
  }

  /**
   * The split looks ahead without consuming "#Colors#", so the tag stays with the sections, which
   * are carried over as they are. This column doesn't change; the new one reads its settings
   * again.
   */
  with(changes: ColumnSettings): DefinedColumn {
    const [fields = '', ...sections] = this.text.split(/(?=#Colors#)/);
    return new DefinedColumn(changed(fields, columnFields, columnJoint, changes) + sections.join(''));
  }

  section(name: Section): string {
    return sectionPattern(name).exec(this.text)?.[2] ?? '';
  }

  withSection(name: Section, text: string): DefinedColumn {
    return new DefinedColumn(this.text.replace(sectionPattern(name), (_, tag: string) => tag + text));
  }
}

function sectionPattern(name: Section): RegExp {
  // The text ends at the next known tag or at the end of the column, so another "#" inside it does
  // no harm: in "#DynProp#a#b#TempInf#|", the section DynProp is "a#b".
  return new RegExp(`(#${name}#)(.*?)(?=#(?:${SECTIONS.join('|')})#|$)`, 's');
}

/** The definition with some of the table's own settings changed. */
export function withTable(definition: string, changes: TableSettings): string {
  // Stops before the first "#TabMD#", which stays in place together with everything behind it.
  return definition.replace(/^.*?(?=#TabMD#)/s, (text) => changed(text, tableFields, tableJoint, changes));
}

export function tableIn(definition: string): TableSettings {
  return readFields(tableFields, tableJoint, definition.replace(/#TabMD#.*/s, ''));
}

/**
 * The callback may change, add, drop or reorder columns. Those it returns untouched keep their
 * text exactly, with whatever their settings don't show.
 */
export function withColumns(
  definition: string,
  change: (columns: readonly DefinedColumn[]) => readonly DefinedColumn[],
): string {
  return definition.replace(/(#TabMD#)(.*)(#ColsMD#)/s, (_, start: string, texts: string, end: string) => {
    const columns = texts.split('#ColMD#').filter(Boolean);
    const texted = change(columns.map((text) => new DefinedColumn(text))).map(({ text }) => `${text}#ColMD#`);
    return start + texted.join('') + end;
  });
}

/** Defined rows, such as chronological tables have. */
export function rowsIn(definition: string): RowSettings[] {
  const [, rows = ''] = ROWS.exec(definition) ?? [];
  return rows
    .split('#RowMD#')
    .filter(Boolean)
    .map((text) => readFields(rowFields, columnJoint, text));
}

export function withRow(definition: string, row: RowSettings): string {
  return withRows(definition, (rows) => [...rows, row]);
}

/**
 * Unlike columns, all rows are written anew from their settings, also those that the callback left
 * alone.
 */
export function withRows(definition: string, change: (rows: RowSettings[]) => readonly RowSettings[]): string {
  const texts = change(rowsIn(definition)).map(
    (row) => `${writeFields(rowFields, columnJoint, row, FORMAT_VERSION)}#RowMD#`,
  );
  return definition.replace(ROWS, () => `#ColsMD#${texts.join('')}#RowsMD#`);
}

/**
 * It has no g flag, so exec starts from the beginning at each call and keeps no position between
 * definitions.
 */
const ROWS = /#ColsMD#(.*?)#RowsMD#/s;

/**
 * The same definition with some settings changed: what the person did to the table since stays. Defined rows with an
 * indicator have the table's filter each.
 */
export function changedDefinition(definition: string, changes: TableSettings): string {
  const [, table = '', columns = '', rows = '', rest = ''] =
    /^(.*?)(#TabMD#.*?#ColsMD#)(.*?)(#RowsMD#.*)$/s.exec(definition) ?? [];
  // Empty pieces stay in here, unlike in rowsIn: "a#RowMD#" splits into "a" and "", and joining
  // them puts the last tag back.
  const changedRows = rows.split('#RowMD#').map((row) => {
    const isOfIndicator = readFields(rowFields, columnJoint, row).nType === NFT_Indicator;
    return isOfIndicator ? changed(row, rowFields, columnJoint, { sFilter: changes.sFilter }) : row;
  });
  return changed(table, tableFields, tableJoint, changes) + columns + changedRows.join('#RowMD#') + rest;
}

/**
 * Writes the changes as a full list of fields, then copies over only the places of the names in
 * it. With a change to the field at 2, texts[2] is replaced and all other places keep their text,
 * also those that no field describes.
 */
function changed<List extends Parameters<typeof writeFields>[0]>(
  text: string,
  fields: List,
  joint: Joint,
  changes: Partial<FieldValues<List>>,
): string {
  const texts = text.split(joint.separator);
  const written = writeFields(fields, joint, changes, FORMAT_VERSION).split(joint.separator);
  // Asks whether the name is there, not whether it has a value, so that an empty text can clear a
  // setting.
  for (const [name, { at }] of Object.entries(fields)) if (name in changes) texts[at] = written[at] ?? '';
  return texts.join(joint.separator);
}

/** Columns don't repeat the name and the format of their indicator. */
export function withoutKnownLooks(definition: string): string {
  return withColumns(definition, (columns) =>
    columns.map((column) => {
      const { nType, nKey, sName, sFormat } = column.settings;
      const indicator = nType === NFT_Indicator ? indicatorWith(Number(nKey)) : undefined;
      // Spreading false adds nothing, so a column whose name and format both differ from its
      // indicator's gets no changes. A name that somebody gave it therefore stays.
      return column.with({
        ...(sName === indicator?.name && { sName: '' }),
        ...(sFormat === indicator?.format && { sFormat: '' }),
      });
    }),
  );
}

/**
 * The maps are keyed by the id of a column or row, and their order of insertion is the order in
 * the text. The id goes where a definition passes its format version to writeFields.
 */
export function tableExtra(
  table: TableExtra,
  columns: ReadonlyMap<number, ColumnExtra>,
  rows: ReadonlyMap<number, RowExtra> = new Map(),
  /** Columns that the server has made besides those of the definition. */
  made: readonly [column: DefinedColumn, extra: ColumnExtra][] = [],
): string {
  const columnTexts = Array.from(
    columns,
    ([id, column]) => `${writeFields(columnExtraFields, columnJoint, column, id)}${drillOf(column)}#ColMD#`,
  );
  const rowTexts = Array.from(
    rows,
    ([id, row]) => `${writeFields(rowExtraFields, columnJoint, row, id)}${drillOf(row)}#RowMD#`,
  );
  // The definition doesn't have these columns, so their whole text goes along, with the extra
  // fields behind "#moreInfo#". They stand after the rows, not among the other columns.
  const madeTexts = made.map(([{ settings, text }, extra]) => {
    const fields = writeFields(columnExtraFields, columnJoint, extra, settings.nId ?? '');
    return `${text}#moreInfo#${fields}${drillOf(extra)}#ColMD#`;
  });
  return `${writeFields(tableExtraFields, tableJoint, table)}#TabMD#${columnTexts.join('')}#ColsMD#${rowTexts.join('')}#RowsMD#${madeTexts.join('')}#PivsColsMD#`;
}

/**
 * The levels "a" and "b" become "#aEASMD#0_XWSep_a_XWEAS_1_XWSep_b". Without levels not even the
 * tag is written.
 */
function drillOf({ drillLevels = [] }: Drillable): string {
  const drill = drillLevels.map((text, level) => `${level}_XWSep_${text}`).join('_XWEAS_');
  return drill && `#aEASMD#${drill}`;
}
