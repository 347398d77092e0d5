/** The dialog in which people choose a picture, for a component or for the dashboard itself. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';
import { StgParams } from '../channel/commands';

interface Asked {
  component: string;
  /** What of it gets the picture. */
  option: string;
}

export function ImageSel(component: string, _isNew: boolean, option: string): void {
  const asked: Asked = { component, option };
  choosePicture(asked, dcb_ImageSel_webdesigner, nix_ImageSel_webdesigner);
}

/** `asked` comes with the address of the picture, or alone when people choose none. */
export function choosePicture<Asked>(
  asked: Asked,
  take: (address: string, asked: Asked) => void,
  cancel?: (asked: Asked) => void,
): void {
  const given = [window, `${page.ML[362]}->${page.ML[361]}`];
  openWindowDialog('sel_image.php', given, asked, 380, 470, take, cancel);
}

export function dcb_ImageSel_webdesigner(address: string, { component, option }: Asked): void {
  StgParams(component, option, address, 1);
}

/** The picture stays as it is. */
export function nix_ImageSel_webdesigner(): void {}
