/**
 * Fields whose names, kinds, defaults and meanings stand in `../definition/`: once for reading, writing and the objects
 * themselves.
 */
import type { columnFields } from '../definition/columnFields';
import type { columnExtraFields, rowExtraFields, tableExtraFields } from '../definition/extraFields';
import type { FieldValues } from '../definition/fields';
import type { rowFields } from '../definition/rowFields';
import type { tableFields } from '../definition/tableFields';

/** The look of the header and of other parts is saved with the table, but lives in the grid's format cells. */
type WithoutFormats<Values> = {
  [Name in keyof Values as Name extends `${string}.${string}` ? never : Name]: Values[Name];
};

export type SavedTable = WithoutFormats<FieldValues<typeof tableFields>>;
export type SentTable = Omit<FieldValues<typeof tableExtraFields>, 'unusedDivisor' | 'memberDates'>;

export type SavedColumn = FieldValues<typeof columnFields>;
export type SentColumn = Omit<FieldValues<typeof columnExtraFields>, 'pivotDescriptions' | 'sFormat'>;

export type SavedRow = Omit<FieldValues<typeof rowFields>, 'cColor'>;
export type SentRow = FieldValues<typeof rowExtraFields>;
