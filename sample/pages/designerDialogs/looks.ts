/** Looks for a whole dashboard, in a tab of its details. */
import { looks } from '../../designer/settings';
import { languageOf, translated } from '../../server/language';
import { call, type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';

/**
 * The chosen palette is read from the posted field `palette`; a missing or empty one counts as
 * 'Snow'. Each tile acts as soon as it is picked, through a call into the frame `mainFrame`, so
 * the page has no form and no button.
 */
export function looksPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const chosen = request.form.get('palette') || 'Snow';
  const tiles = Object.entries(looks).map(([name, colour]) => {
    const choose = call('parent.frames.mainFrame.StgParams', 'Stage', 'look', name, 1).text;
    // The stored name decides which tile is checked, and only the label is translated, so the
    // choice doesn't depend on the language. Colours are kept without their hash: 'A1B2C3' becomes
    // `#A1B2C3`, and an empty one falls back to white.
    return html`<label><input type="radio" name="look" ${name === chosen ? html`checked` : undefined} onchange="${choose}"><i style="background:${colour ? `#${colour}` : '#fff'}"><b></b><b></b><b></b></i>${translated(name, language)}</label>`;
  });
  // The radio buttons are transparent rather than hidden, so the keyboard still reaches them; the
  // label around shows their focus and choice.
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>${language.texts[862]}</title><link rel="stylesheet" href="css/client.css">
<style>
body { display: grid; grid-template-columns: repeat(auto-fill, 200px); gap: 16px; padding: 24px; }
label { display: flex; flex-direction: column; gap: 8px; padding: 12px; border: 1px solid var(--line); border-radius: 10px; text-align: center; cursor: pointer; }
label:has(:checked) { border-color: var(--accent); background: var(--selected); }
label:has(:focus-visible) { box-shadow: var(--focus); }
input { position: absolute; opacity: 0; pointer-events: none; }
i { display: grid; grid-template-columns: 1fr 1fr; gap: 8px; padding: 12px; border: 1px solid var(--line-soft); border-radius: 6px; }
b { height: 28px; border-radius: 4px; background: #fff; box-shadow: var(--shadow-low); }
b:last-child { grid-column: 1 / -1; }
</style></head><body>${tiles}</body></html>`;
}
