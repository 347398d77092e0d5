/** What a comma list such as ",1,2," names. */
export function keysIn(list: string): string[] {
  return list.split(',').filter((key) => key.trim() !== '');
}
