/** Choosing members of a dimension in a dialog of the server's. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { UpdStage } from '../choices/chosenField';

declare module '../../../page' {
  interface PageState {
    /** The answer of a dialog page that knows this page only as its argument. */
    returnValue: string | undefined;
  }
}

/** Loads the dashboard again with the chosen filter in the field. */
export function Load_Dims_Filters(
  cube: string | number,
  dimensions: string | number,
  inputId: string,
  filter: string,
): void {
  const query = new URLSearchParams({ pCube: String(cube), pDim: String(dimensions), pFilters: `"${filter}"` });
  page.returnValue = undefined;
  openWindowDialog(
    `../dims_by_click.php?${query}`,
    [window],
    inputId,
    240,
    400,
    (answer, id) => UpdStage(id, answer),
    (id) => {
      if (page.returnValue !== undefined) UpdStage(id, page.returnValue);
    },
    page.jsDir,
  );
}
