/** The script of the toolbar above an analysis. */
import { publish } from '../page';
import { analysisToolbar } from '../webclient/analysis/toolbar/published';
import { common } from '../webclient/common/published';

export const published = { ...common, ...analysisToolbar };
declare module '../page' {
  interface PublishedBy {
    analysisToolbar: typeof published;
  }
}
publish(published);
