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
  const given = [window, `${page.ML[362]}->${page.ML[361]}`];
  const asked = { component, option };
  openWindowDialog<Asked>('sel_image.php', given, asked, 380, 470, dcb_ImageSel_webdesigner, nix_ImageSel_webdesigner);
}

export function dcb_ImageSel_webdesigner(address: string, { component, option }: Asked): void {
  StgParams(component, option, address, 1);
}

/** The picture stays as it is. */
export function nix_ImageSel_webdesigner(): void {}
