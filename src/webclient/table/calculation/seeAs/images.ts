import { escapeMarkup } from '../../../common/markup';

export interface CellImage {
  source: string;
  /** Says the same in words. */
  title?: string;
  /** In pixels. */
  height?: number;
  /** In percent of the cell. */
  width?: number;
}

/** An image that stands for a value. */
export function imageMarkup({ source, title = '', height, width }: CellImage): string {
  const sizes = [height === undefined ? '' : ` height="${height}"`, width === undefined ? '' : ` width="${width}%"`];
  const words = escapeMarkup(title);
  return `<img src="${escapeMarkup(source)}" alt="${words}" title="${words}"${sizes.join('')}>`;
}

/** The client's own images of a value. */
export const IMAGE_HEIGHT = 16;
