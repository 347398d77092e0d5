/** Pictures that the server's dialogs let people choose. */
import { page } from '../../../page';
import { choosePicture } from '../../common/dialogs/choosePicture';
import { GetElementWithId } from '../../common/elements';
import { StgParams } from '../channel/commands';

declare module '../../../page' {
  interface PageState {
    /** On the dialog of a table's pictures: the file that each column shows where no other fits. */
    aColsImgDef?: Record<string, string>;
  }
}

const NONE = 'images/transparent.gif';
/** The picture on these dialogs. */
const SHOWN = 'idDefImg';

/** On the dialog of a table's pictures, the target is the picture of the chosen column; elsewhere it is a component. */
export function set_BackgroundImage(target: string, address: string): void {
  const columns = GetElementWithId('idSelCols');
  if (!(columns instanceof HTMLSelectElement)) {
    StgParams(target, 'IMAGE_SEL', address, 1);
    return;
  }
  show(target, address);
  const file = address.includes(NONE) ? '' : (address.split('/').pop() ?? '');
  if (page.aColsImgDef) page.aColsImgDef[columns.value] = file;
}

/** On the dialog of a map's settings. */
export function SelImg(): void {
  choosePicture(SHOWN, dlgCallBack_SelImageDynProp);
}

export function dlgCallBack_SelImageDynProp(address: string, target: string): void {
  show(target, address);
}

export function ClearImg(): void {
  show(SHOWN, NONE);
}

function show(id: string, address: string): void {
  const picture = GetElementWithId(id);
  if (picture instanceof HTMLImageElement) picture.src = address;
}
