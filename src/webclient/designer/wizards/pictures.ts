/** Pictures that people choose for a component or for the dashboard itself. */
import { choosePicture } from '../../common/dialogs/choosePicture';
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

export function dcb_ImageSel_webdesigner(address: string, { component, option }: Asked): void {
  StgParams(component, option, address, 1);
}

/** The picture stays as it is. */
export function nix_ImageSel_webdesigner(): void {}
