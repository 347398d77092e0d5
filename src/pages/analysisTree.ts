/** The script of the tree beside an analysis: its cube, and what its table can be told. */
import { publish } from '../page';
import { sideTree } from '../webclient/analysis/sideTree/published';
import { common } from '../webclient/common/published';
import { catalogue } from '../webclient/data/catalogue/published';
import { periods } from '../webclient/data/periods/published';
import { trees } from '../webclient/mainframe/tree/published';

export const published = { ...common, ...catalogue, ...periods, ...trees, ...sideTree };
declare module '../page' {
  interface PublishedBy {
    analysisTree: typeof published;
  }
}
publish(published);
