/** The style without one of its properties; the others in a tidy form. */
export function removeCSSText(sStyle: string, sPropRemove: string): string {
  if (!sStyle) return sStyle;
  const removed = sPropRemove.toLowerCase();
  const declarations = sStyle.split(';').flatMap((declaration) => {
    const [, name = '', value = ''] = /^([^:]*):(.*)$/s.exec(declaration) ?? [];
    return declaration.includes(':') ? [{ name: name.trim().toLowerCase(), value: value.trim() }] : [];
  });
  return declarations
    .filter(({ name }) => name !== removed)
    .map(({ name, value }) => `${name}: ${value}`)
    .join('; ');
}
