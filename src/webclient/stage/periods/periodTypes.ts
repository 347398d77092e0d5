/** Filters go from one type of period to another: from months to years. */
import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import type { Key } from '../../data/catalogue/cubes';
import { applyChoice } from '../choices/applyChoice';
import { loadAfterCommands } from '../posts/wholeStage';
import { changeOf, noteFilter } from './sending';

/** The name of the field with the filter's type of period. */
export function typeField(field: string): string {
  return `${field}_PK`;
}

export function changePeriodType(field: string, type: Key): void {
  changeTypes([field], type, isInPhoneApp());
}

/** Several filters take the same type. The dashboard loads again once for all of them. */
export function ChangePKType(type: Key, fields: readonly string[]): void {
  const changed = Object.values(fields).filter((field) => {
    const current = fieldWithId(typeField(field));
    return current && Number.parseInt(current.value, 10) !== Number(type);
  });
  const together = page.bApplyFilters === 1 ? changed.map((field) => [field]) : [changed];
  for (const fields of together) changeTypes(fields, type, false);
}

function changeTypes(fields: readonly string[], type: Key, isPartial: boolean): void {
  const [first] = fields;
  if (first === undefined) return;
  applyChoice({
    change: changeOf(first),
    field: typeField(first),
    applies: 'now',
    write() {
      for (const field of fields) setFieldValue(typeField(field), String(type));
    },
    askServer({ send, takeBack }) {
      if (page.bApplyFilters === 1) noteFilter(first);
      else if (isPartial) send();
      else loadAfterCommands(takeBack);
    },
  });
}
