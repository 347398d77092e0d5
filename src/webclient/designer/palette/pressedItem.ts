/**
 * The palette is a frame of its own. What is pressed in it stays so, until a click on the dashboard places it or somebody
 * presses it again.
 */
import { type MainPage, page, pageWith } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../startUp/pageValues';

declare module '../../../page' {
  interface PageState {
    /** Of the pressed item: the id of its picture, what it adds, and its picture when it isn't pressed. */
    sComponentPress: string | null;
    sValComponentPress: string | null;
    sImgNormal: string | null;
  }
}
page.sComponentPress ??= null;
page.sValComponentPress ??= null;
page.sImgNormal ??= null;

/** Presses an item, or lets it go again. */
export function DragComponent(id: string, key: string, image: string): void {
  const wasPressed = page.sComponentPress === id;
  OutComponent();
  if (wasPressed || !GetElementWithId(id)) return;
  page.sComponentPress = id;
  page.sValComponentPress = key;
  page.sImgNormal = image;
  show(id, image.replace(/\.png/gi, '_press.png'));
}

export function OutComponent(): void {
  const { sComponentPress, sImgNormal } = page;
  if (sComponentPress !== null && sImgNormal !== null) show(sComponentPress, sImgNormal);
  page.sComponentPress = null;
  page.sValComponentPress = null;
  page.sImgNormal = null;
}

export function OnLoad(): void {
  page.bFromEAS = false;
  page.bLoading = 1;
}

/** The main page around the frames drags: what is dragged leaves this one. */
export function DragEvent(...source: ConstructorParameters<MainPage['DragEvent']>): void {
  const main = pageWith<MainPage>(parent, 'DragEvent');
  if (main) new main.DragEvent(...source);
}

function show(id: string, address: string): void {
  const picture = GetElementWithId(id);
  if (picture instanceof HTMLImageElement) picture.src = address;
}
