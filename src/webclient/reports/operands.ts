/** How formulas and texts name the elements of a band. */
export interface Operand {
  readonly id: string;
  readonly name: string;
}

/** A band lists its elements as a text. */
export function readElements(text: string): Operand[] {
  const items = text.split('_XWSepElement_').filter(Boolean);
  return items.map((item) => {
    const [id = '', name = ''] = item.split('_XWSepName_');
    return { id, name };
  });
}

export function operandText({ id, name }: Operand): string {
  return `{(${id}) ${name}}`;
}
