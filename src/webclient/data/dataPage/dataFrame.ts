import { type DataPage, pageWith } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { isSet } from '../../common/values/flags';
import { readablePage } from '../../common/windows/otherPages';

/** Feeds the table of an analysis that works without the server. */
export const DEVICE_DATA = 'LoadTable';

/** The page in the hidden frame that holds the data of a component; none while it has no data. */
export function dataFrame(componentId: string): DataPage | undefined {
  if (componentId === DEVICE_DATA) return deviceData();
  const frame = GetElementWithId(`frameAppCache${componentId}`);
  return frame instanceof HTMLIFrameElement ? pageWith<DataPage>(frame.contentWindow, 'getsubData') : undefined;
}

/** Whether the page holds any data, or the device for it. */
export function hasDataFrames(): boolean {
  return document.querySelector('iframe[id^="frameAppCache"]') !== null || deviceData() !== undefined;
}

/** The data of an analysis that works without the server. The app's page around the analysis holds them in a frame. */
export function analysisData(): DataPage | undefined {
  const app = readablePage(parent.parent);
  return pageWith<DataPage>(app && Reflect.get(app, `frameAppCache${DEVICE_DATA}`), 'getDimensionName');
}

/** The same, unless the server has made the analysis: the app may still hold data of another one. */
export function deviceData(): DataPage | undefined {
  const around = readablePage(parent);
  const data = around && isSet(Reflect.get(around, 'bUploadData')) ? analysisData() : undefined;
  return data && 'getsubData' in data ? data : undefined;
}
