import { page } from '../../../page';
import { onlyOnServer } from '../../common/requests/onServer';
import { isSet } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import { SHTableSlider } from '../tables/sliderRows';
import { askForHotPoints, kinds, pictureOf, remember } from './serverPictures';

/** Shows these rows, counted from 1, in the chart that the server draws, and with the flag only them in the table. */
export function genImageSlider(tableId: string, first: number, last: number, hidesOthers?: boolean | Key): void {
  const { image, name } = pictureOf(tableId, 'CHART_') ?? {};
  if (image) {
    const rows = `${first}-${last}`;
    const file = `temp/${name}_slider_RI${first}_RE${last}`;
    const query = `filenameimg=${name}&rowIni=${first}&rowEnd=${last}&bSlider=1`;
    image.src = onlyOnServer(`../../getimagecharttablerow.php?${query}`);
    askForHotPoints(tableId, rows, 'CHART_', file);
    remember(page[kinds.CHART_.drawn], tableId, rows, `${file}.png`);
    page[kinds.CHART_.hotPoints][tableId] ??= {};
  }
  if (isSet(hidesOthers)) SHTableSlider(tableId, first, last);
}
