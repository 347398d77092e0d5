/** The data for the list of a dimension filter have arrived in their hidden frame. */
import { type ComboPage, pageWith } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { updateLoadingComponent } from '../dataFrames/awaitedData';

/** The data page calls this. The frame of the filter can then offer its list. */
export function onLoadedGJDDim(filterId: string): void {
  const frame = GetElementWithId(filterId);
  if (!(frame instanceof HTMLIFrameElement)) return;
  updateLoadingComponent(false, filterId);
  pageWith<ComboPage>(frame.contentWindow, 'setLoadedGJD')?.setLoadedGJD();
}
