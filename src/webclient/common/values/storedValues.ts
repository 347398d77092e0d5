/** Values as they stand in stored and posted strings: flags are "1" and "0", and old strings lack the newest fields. */

export function getBoolStr(value: unknown): '1' | '0' {
  return value ? '1' : '0';
}

/** "1" only for what reads as the whole number 1: not for true. */
export function getBoolStr2(value: unknown): '1' | '0' {
  return value && Number.parseInt(String(value), 10) === 1 ? '1' : '0';
}

/** False for what reads as zero, "0" and an empty text among it. A missing value is true. */
export function getStrBool(value: unknown): boolean {
  return value === null || value === undefined || Number(value) !== 0;
}

/** A field of a split string, or its default when the string ends before it. `top` is the last index. */
export function getRestoreElem<Field, Default>(
  fields: readonly Field[],
  top: number,
  index: number,
  byDefault: Default,
): NonNullable<Field> | Default {
  return (index <= top ? fields[index] : undefined) ?? byDefault;
}
