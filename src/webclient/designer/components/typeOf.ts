/** The type in front of an id; NaN for what is no component, such as "Stage". */
export function typeOf(component: string): number {
  return Number.parseInt(component, 10);
}
