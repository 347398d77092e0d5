/** Beside the dashboard stands what people put on it: the components there are, or the data that these can show. */
import { type Language, translated } from '../server/language';
import { type Finished, html } from '../server/markup';

interface SideFrame {
  /** The client looks for the components under this name. */
  name: string;
  /**
   * Goes into data-address and not into src, so that the browser requests nothing until showBeside
   * copies it over.
   */
  address: string;
  picture: string;
  label(language: Language): string;
}

/**
 * Buttons and frames both come from this list, so each button has its frame. The styles below know
 * the first one by its name, for its smaller width.
 */
const FRAMES: readonly SideFrame[] = [
  { name: 'framedesignertoolbar', address: 'palette.html', picture: 'palette_panel', label: ({ texts }) => texts[577] },
  {
    name: 'dataFrame',
    address: 'cubes.html?beside',
    picture: 'palette_table',
    label: (language) => translated('Data', language),
  },
];

export function sideButtons(language: Language): Finished {
  // aria-controls carries the id of the frame, by which showBeside finds it.
  const buttons = FRAMES.map(
    ({ name, picture, label }) =>
      html`<button type="button" aria-expanded="false" aria-controls="${name}" onclick="showBeside(this)"><img src="images/${picture}.png" alt="">${label(language)}</button>`,
  );
  // The script and the styles that sideFrames gives look for this id, so the buttons need both on
  // the same page.
  return html`<span id="sideButtons">${buttons}</span>`;
}

/** One at a time. Its page loads when it is first wanted. */
export function sideFrames(language: Language): Finished {
  const frames = FRAMES.map(
    ({ name, address, label }) =>
      html`<iframe id="${name}" name="${name}" class="beside" data-address="${address}" title="${label(language)}" hidden></iframe>`,
  );
  // A press goes through all the buttons: the frame of the pressed one is toggled, the other is
  // hidden, and aria-expanded follows. As src is set only once, a frame that is opened again keeps
  // its page. In a header narrower than 820px the pictures replace the labels, which stay in the
  // markup at font size 0.
  return html`${frames}
<style>
#divDesignHeader > div { display: flex; align-items: center; justify-content: space-between }
#divDesignHeader { container-type: inline-size }
#sideButtons img { display: none; width: 20px; height: 20px }
@container (width < 820px) { #sideButtons button { padding: 0 8px; font-size: 0 } #sideButtons img { display: block } }
#sideButtons { display: flex; flex: none; gap: 8px; margin-left: 8px }
#sideButtons button { min-height: var(--control-height) }
#sideButtons [aria-expanded=true] { background: var(--hover) }
#divDesignBody { flex-direction: row }
.beside { flex: none; width: 230px; border: 0; border-right: 1px solid var(--line-soft) }
#framedesignertoolbar { width: 116px }
.beside[hidden] { display: none }
</style>
<script>
function showBeside(button) {
  for (const each of document.querySelectorAll("#sideButtons button")) {
    const frame = document.getElementById(each.getAttribute("aria-controls"));
    frame.hidden = each !== button || !frame.hidden;
    if (!frame.hidden && !frame.getAttribute("src")) frame.src = frame.dataset.address;
    each.setAttribute("aria-expanded", String(!frame.hidden));
  }
}
</script>`;
}
