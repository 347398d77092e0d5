/** The script of a dashboard in the designer, which has all that it has for its readers. */
import { publish } from '../page';
import { designer } from '../webclient/designer/published';
import { prepareDocument } from '../webclient/designer/startUp/document';
import { published as stage } from './stage';

export const published = { ...stage, ...designer };
declare module '../page' {
  interface PublishedBy {
    designer: typeof published;
  }
}
publish(published);
prepareDocument();
