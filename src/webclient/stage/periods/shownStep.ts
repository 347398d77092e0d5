import { page } from '../../../page';

declare module '../../../page' {
  interface PageState {
    /**
     * The step of a period control that the dashboard shows, "_paramDate_1_-2"; empty for the period that the page was
     * made for. Cells that hold the values of a step have it at the end of their ids.
     */
    sParamDateActual: string;
  }
}
page.sParamDateActual ??= '';
