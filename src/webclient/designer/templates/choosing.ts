/** A new table may take its look and its columns from a template. The server's page offers those that fit. */
import { page } from '../../../page';
import { FT_ANF, FT_CELDAPLUS, FT_DIMENSION } from '../../common/components/componentTypes';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';
import { type Continuation, goOn } from '../dialogs/continuation';

const HAVE_TEMPLATES = [FT_ANF, FT_DIMENSION, FT_CELDAPLUS];

interface Asked {
  componentType: number;
  continuation: Continuation;
}

/** `dimensions` and `indicators`: their keys, joined by commas. The answer is the chooser's, null if there is none. */
export function getCompTemplate(
  componentType: number,
  cube: number | string,
  dimensions: string,
  indicators: string,
  showsBack: boolean,
  continuation: Continuation,
): void {
  openWindowDialog<Asked>(
    `wd_sel_comp_template.php?Cube=${cube}&Dims=${dimensions}&Inds=${indicators}&sCompType=${componentType}`,
    [`${page.ML[577]}->${page.ML[570]}`, window, componentType, showsBack],
    { componentType, continuation },
    500,
    450,
    dcb_getCompTemplate_webdesigner,
    nix_getCompTemplate_webdesigner,
  );
}

export function dcb_getCompTemplate_webdesigner(answer: string, { componentType, continuation }: Asked): void {
  goOn(continuation, HAVE_TEMPLATES.includes(Number(componentType)) ? answer : null);
}

export function nix_getCompTemplate_webdesigner({ continuation }: Asked): void {
  goOn(continuation, null);
}
