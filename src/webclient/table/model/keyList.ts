/** What a comma list such as ",1,2," names. A single key may be a number, and there may be no list yet. */
export function keysIn(list: string | number | null | undefined): string[] {
  return String(list ?? '')
    .split(',')
    .filter((key) => key.trim() !== '');
}
