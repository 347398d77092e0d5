/** Needles and bands travel as texts: fields joined by "@", and records by "°". Inside a field, both are spelled out. */
export const BETWEEN_RECORDS = '°';
const BETWEEN_FIELDS = '@';
const SPELLED = { [BETWEEN_RECORDS]: '_#BolitaCODE#_', [BETWEEN_FIELDS]: '_#arroba#_' } as const;

export function fieldsOf(record: string): string[] {
  return record
    .replaceAll(SPELLED[BETWEEN_RECORDS], BETWEEN_RECORDS)
    .split(BETWEEN_FIELDS)
    .map((field) => field.replaceAll(SPELLED[BETWEEN_FIELDS], BETWEEN_FIELDS));
}

export function joinFields(fields: readonly (string | number | undefined)[]): string {
  return fields
    .map((field = '') =>
      `${field}`
        .replaceAll(BETWEEN_RECORDS, SPELLED[BETWEEN_RECORDS])
        .replaceAll(BETWEEN_FIELDS, SPELLED[BETWEEN_FIELDS]),
    )
    .join(BETWEEN_FIELDS);
}
