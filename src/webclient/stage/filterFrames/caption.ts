import { GetIFrameSonWithId } from '../../common/elements';

/** Shows in the frame of a dimension filter what is chosen. The server's own pages call their caption differently. */
export function writeCaption(filterId: string, text: string, title = text): void {
  const caption = GetIFrameSonWithId(filterId, 'myfont') ?? GetIFrameSonWithId(filterId, 'myselect');
  if (!caption) return;
  caption.textContent = `\u00a0${text}`; // as the frame's page writes it
  caption.title = title;
}
