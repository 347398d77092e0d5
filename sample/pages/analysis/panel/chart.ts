/** The properties of an analysis' chart. */

import { EFFECT } from '../../../../src/webclient/chart/definition/effects';
import type { TextKey } from '../../../../src/webclient/common/texts/language';
import { chartKinds } from '../../../../src/webclient/data/catalogue/chartKinds';
import { languageOf } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import type { PageRequest } from '../../../server/request';
import { choices, propertiesPage } from './page';

/**
 * Both lists hand their choice to the parent window at once, so there is nothing to submit. SCRIPT
 * works the other way and sets them to what the chart has.
 */
export function chartPropertiesPage(request: PageRequest): Finished {
  const { texts } = languageOf(request);
  const kinds = chartKinds.map(({ key, text }) => [key, texts[text as TextKey]] as const);
  const kind = choices('kind', "parent.EASParams('CHARTGallery', this.value)", kinds);
  // The option values have to be spelled as fill builds them: a zoom of 125 in the definition
  // selects "Zoom125". A zoom that isn't listed here leaves the list without a choice.
  const zooms = [100, 125, 150].map((percent) => [`Zoom${percent}`, `${percent} %`] as const);
  const zoom = choices('zoom', "parent.EASParams('CHARTZoom', this.value)", zooms);
  const fields = html`<label><span>${texts.Chart}</span>${kind}</label><label><span>${texts[803]}</span>${zoom}</label>`;
  // If the definition has no "|POS|", fill stops early and the lists stay at their first entries.
  return propertiesPage(request, [{ id: 'accShow', title: texts[125], fields }], SCRIPT);
}

/** The definition of a chart that was drawn begins with its place and these fields. */
const SCRIPT = `
function fill() {
  const effects = table().GraphMD.split("|POS|")[1]?.split(",");
  if (!effects) return;
  field("kind").value = effects[${EFFECT.gallery}].split("#")[0];
  field("zoom").value = "Zoom" + effects[${EFFECT.Zoom}];
}`;
