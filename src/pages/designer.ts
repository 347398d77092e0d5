/** The script of a dashboard in the designer. */
import { publish } from '../page';
import { designer } from '../webclient/designer/published';
import { published as stage } from './stage';

export const published = { ...stage, ...designer };
publish(published);
