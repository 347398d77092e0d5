/** Filters go from one type of period to another: from months to years. */
import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import type { Key } from '../../data/catalogue/cubes';
import { postPartialUpdate } from '../posts/partialUpdates';
import { StageSubmit } from '../posts/wholeStage';
import { noteFilter } from './sending';

/** The name of the field with the filter's type of period. */
export function typeField(field: string): string {
  return `${field}_PK`;
}

export function changePeriodType(field: string, type: Key): void {
  setFieldValue(typeField(field), String(type));
  if (page.bApplyFilters === 1) noteFilter(field);
  else if (isInPhoneApp()) postPartialUpdate(field.replace('R_', '_'));
  else StageSubmit();
}

/** Several filters take the same type. The dashboard loads again once for all of them. */
export function ChangePKType(type: Key, fields: readonly string[]): void {
  const changed = Object.values(fields).filter((field) => {
    const current = fieldWithId(typeField(field));
    return current && Number.parseInt(current.value, 10) !== Number(type);
  });
  for (const field of changed) {
    setFieldValue(typeField(field), String(type));
    if (page.bApplyFilters === 1) noteFilter(field);
  }
  if (changed.length > 0 && page.bApplyFilters !== 1) StageSubmit();
}
