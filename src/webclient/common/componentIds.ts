/** The component that a value or a part belongs to: "CELLP1" for "CELLP1Trend2", "TD1" for "TD1Col3" and for "TD1_3_2_0_11". */
export function componentOf(id: string): string {
  return /^[A-Z]+\d+/.exec(id)?.[0] ?? id;
}
