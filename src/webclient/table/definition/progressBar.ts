/** How a bar of progress looks that nobody has changed. */
export const POSITIVE_BAR = '#24822e';
export const NEGATIVE_BAR = '#ff0000';

export function progressBar(colour: string): string {
  return `,,,_#XWProps#_0,0,16,14,${colour},#ffffff,,,,,SoftBar@Hor,,1,1,000000,0,1,1`;
}
