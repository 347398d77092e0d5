/** The component that a value or a part belongs to: "CELLP1" for "CELLP1Trend2", "TD1" for "TD1Col3" and for "TD1_3_2_0_11". */
export function componentOf(id: string): string {
  return /^[A-Z]+\d+/.exec(id)?.[0] ?? id;
}

/** A banner has no element of its own, but a box. These are counted from 0. */
export function boxOfBanner(id: string): string {
  return `banner_parent_${Number(id.slice('BAN'.length)) - 1}`;
}

/**
 * "CELLP1" for "CELLP1_VId", where its value stands, and for "DCELLP1", the block around it; "ENL1" for "ENL1_td", where
 * its text stands; a banner for its box.
 */
export function componentShownIn(elementId: string): string {
  const [, box] = /^banner_parent_(\d+)$/.exec(elementId) ?? [];
  return box === undefined ? elementId.replace(/^D(?!IM)|_(?:VId|td)$/g, '') : `BAN${Number(box) + 1}`;
}
