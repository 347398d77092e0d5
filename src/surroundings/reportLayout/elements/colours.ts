/** Colours and pictures as reports have them, for the style of a page. */

/** Six digits; anything else is no colour. */
export function cssColour(colour: string | number): string {
  return /^[\da-f]{6}$/i.test(String(colour)) ? `#${colour}` : 'transparent';
}

/** Without a colour of its own, a text has that of the page: it isn't there to be invisible. */
export function textColour(colour: string | number): string {
  const chosen = cssColour(colour);
  return chosen === 'transparent' ? 'inherit' : chosen;
}

/** Of the line below each row. White, as new sections have it, shows on no paper. */
export function guidelineColour(colour: string | number): string {
  const chosen = cssColour(colour);
  return chosen === 'transparent' || /^#f{6}$/i.test(chosen) ? '#D5DDE8' : chosen;
}

/** The picture behind a text or a band, which fills it or stands in its corner. */
export function showBackground({ style }: HTMLElement, picture: string, isFitted: boolean): void {
  style.backgroundImage = picture ? `url(${JSON.stringify(picture)})` : '';
  style.backgroundSize = isFitted ? '100% 100%' : '';
  style.backgroundRepeat = 'no-repeat';
}
