/** The script of the page of frames around an analysis. */
import { publish } from '../page';
import { ui } from '../surroundings/ui/ui';
import { analysisFrames } from '../webclient/analysis/frames/published';
import { dragging } from '../webclient/common/dragging/published';
import { common } from '../webclient/common/published';
import { catalogue } from '../webclient/data/catalogue/published';

export const published = { ...common, ...dragging, ...catalogue, ...analysisFrames, ui };
declare module '../page' {
  interface PublishedBy {
    analysisFrames: typeof published;
  }
}
publish(published);
