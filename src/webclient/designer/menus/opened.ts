/** What the designer's menus were opened for. */
import { page } from '../../../page';

declare module '../../../page' {
  interface PageState {
    /** The press that opened the last menu of the dashboard or of a component. */
    currentEvent: Event | null;
  }
}
page.currentEvent ??= null;
