/** The script of the bar of a person's own buttons, below the toolbar of an analysis. */
import { publish } from '../page';
import { dropBar } from '../webclient/analysis/dropBar/published';
import { common } from '../webclient/common/published';
import { catalogue } from '../webclient/data/catalogue/published';

export const published = { ...common, ...catalogue, ...dropBar };
publish(published);
