/** The name of a dimension in the ids of elements: filters find each other's boxes by it. */
export function nameInIds(name: string): string {
  return name.replaceAll(' ', '_XWSpace_').replaceAll('(', '_XWParO_').replaceAll(')', '_XWParC_');
}
