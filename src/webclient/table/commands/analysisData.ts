import { type DataPage, pageWith } from '../../../page';
import { readablePage } from '../../common/windows/otherPages';

/** The data of an analysis that works without the server. The app's page around the analysis holds them in a frame. */
export function analysisData(): DataPage | undefined {
  const app = readablePage(parent.parent);
  return pageWith<DataPage>(app && Reflect.get(app, 'frameAppCacheLoadTable'), 'getDimensionName');
}
