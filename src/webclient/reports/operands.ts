/** How formulas and texts name the elements of a band. */
export interface Operand {
  readonly id: string;
  readonly name: string;
}

/** A band lists its elements as a text. Braces in a name would end the operand. */
export function readElements(text: string): Operand[] {
  const items = text.split('_XWSepElement_').filter(Boolean);
  return items.map((item) => {
    const [id = '', name = ''] = item.split('_XWSepName_');
    return { id, name: name.replaceAll(/[{}]/g, '') };
  });
}

export function operandText({ id, name }: Operand): string {
  return `{(${id}) ${name}}`;
}
