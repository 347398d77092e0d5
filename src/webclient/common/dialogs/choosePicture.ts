/** The dialog in which people choose a picture. */
import { page } from '../../../page';
import '../texts/table';
import { openWindowDialog } from './opening';

/** `asked` comes with the address of the picture, or alone when people choose none. */
export function choosePicture<Asked>(
  asked: Asked,
  take: (address: string, asked: Asked) => void,
  cancel?: (asked: Asked) => void,
): void {
  const given = [window, `${page.ML[362]}->${page.ML[361]}`];
  openWindowDialog('sel_image.php', given, asked, 380, 470, take, cancel);
}
