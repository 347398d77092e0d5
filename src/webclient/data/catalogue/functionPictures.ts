/** The picture of a function that a column is seen as, or of one for a copy beside it. */
export function pictureOf(image: string, isOfCopy: boolean): string {
  const isOfVariation = image.startsWith('vp');
  if (isOfVariation) return (isOfCopy ? 'd' : 's') + image;
  return (isOfCopy ? 'Duplic-' : 'SeeAs-') + image;
}
