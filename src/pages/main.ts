/** The script of the main page. */
import { publish } from '../page';
import { ui } from '../surroundings/ui/ui';
import { dragging } from '../webclient/common/dragging/published';
import { common } from '../webclient/common/published';
import { catalogue } from '../webclient/data/catalogue/published';
import { printStageByKey } from '../webclient/mainframe/mainPage/printKey';
import { mainPage } from '../webclient/mainframe/mainPage/published';
import { watchArrivals } from '../webclient/mainframe/mainPage/stageArrival';

export const published = { ...common, ...dragging, ...catalogue, ...mainPage, ui };
declare module '../page' {
  interface PublishedBy {
    main: typeof published;
  }
}
publish(published);
document.addEventListener('DOMContentLoaded', watchArrivals);
printStageByKey();
