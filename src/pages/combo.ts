/** The script of the small page in the frame of each dimension filter. A dashboard may have many, so it stays small. */
import { publish } from '../page';
import { serveKeyboardIn } from '../webclient/common/keyboard/reaching';
import { comboPage } from '../webclient/filters/comboPage/published';

export const published = { ...comboPage };
declare module '../page' {
  interface PublishedBy {
    combo: typeof published;
  }
}
publish(published);
serveKeyboardIn(document);
