/** Values this close to a target are equal to it, and neither above nor below. */
const TOLERANCE = 0.00000001;

/** Whether a value sets off an alarm that compares it with this target. */
export function meets(value: number, operator: string, target: number): boolean {
  const distance = Math.abs(value - target);
  const isClose = distance < TOLERANCE;
  const isApart = distance >= TOLERANCE;
  switch (operator) {
    case '=':
      return isClose;
    case '<>':
      return isApart;
    case '>':
      return isApart && value > target;
    case '<':
      return isApart && value < target;
    case '>=':
      return value === target || (isApart && value > target);
    case '<=':
      return value === target || (isApart && value < target);
    default:
      return false;
  }
}
