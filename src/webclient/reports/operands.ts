/** How formulas and texts name the elements of a band. */
import { type ListedElement, readOffered } from './charts/elementList';

/** Braces in a name would end the operand. */
export function readElements(text: string): ListedElement[] {
  return readOffered(text).map(({ id, name }) => ({ id, name: name.replaceAll(/[{}]/g, '') }));
}

export function operandText({ id, name }: ListedElement): string {
  return `{(${id}) ${name}}`;
}
