import { type DataPage, pageWith } from '../../../page';
import { GetElementWithId } from '../../common/elements';

/** The page in the hidden frame that holds the data of a component; none while it has no data. */
export function dataFrame(componentId: string): DataPage | undefined {
  const frame = GetElementWithId(`frameAppCache${componentId}`);
  return frame instanceof HTMLIFrameElement ? pageWith<DataPage>(frame.contentWindow, 'getsubData') : undefined;
}

/** Whether the page holds any data. */
export function hasDataFrames(): boolean {
  return document.querySelector('iframe[id^="frameAppCache"]') !== null;
}
