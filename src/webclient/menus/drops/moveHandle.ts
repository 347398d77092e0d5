/** What a page lets people drag lies in a frame: the page around it does the dragging, as it knows all frames. */
import { type MainPage, page, pageWith } from '../../../page';
import { addActions } from '../../common/actions/table';
import '../../common/texts/table';

addActions({ HanDrSt });

type Source = ConstructorParameters<MainPage['DragEvent']>;

export function DragEvent(...source: Source): void {
  const around = pageWith<MainPage>(parent, 'DropEvent');
  if (around) new around.DragEvent(...source);
}

/** The handle beside the name of a column, by which that is moved, was pressed. */
export function HanDrSt(value: string, elementId: string): void {
  DragEvent(elementId, value, page.ML[276], null, document);
}
