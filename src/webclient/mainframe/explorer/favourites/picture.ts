/** Giving a favourite another picture, in a dialog of the server's. */
import { page } from '../../../../page';
import { fieldWithId } from '../../../common/elements';
import { mainPage } from '../neighbours';
import type { Favourite } from './list';

/** What the server's dialog is opened for. */
const PICTURE_OF_FAVOURITE = 1;
const HEIGHT = 400;

/** Not every main page has windows for dialogs. */
export function canChangePictures(): boolean {
  return typeof mainPage()?.showWindowDialog === 'function';
}

type Answered = (
  answer: readonly unknown[] | undefined,
  more: readonly [name: string, kind: number] | undefined,
) => void;

export function changePicture({ id, name, kind, source }: Favourite, answered: Answered): void {
  const query = new URLSearchParams({ dhtmlwin: '1', type: String(kind), imgpath: String(source), favid: id });
  mainPage()?.showWindowDialog?.(
    PICTURE_OF_FAVOURITE,
    'addFavImage.php',
    query.toString(),
    null,
    [name, kind],
    `${page.ML[632]}: ${name}`,
    answered,
    null,
    fieldWithId('ckid')?.value,
    undefined,
    HEIGHT,
  );
}
