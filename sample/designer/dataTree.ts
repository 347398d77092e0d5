/** Beside the dashboard stands what it can show: people drag it onto a component. */
import { type Language, translated } from '../server/language';
import { type Finished, html } from '../server/markup';

export function dataButton(language: Language): Finished {
  return html`<button type="button" id="dataButton" aria-expanded="false" aria-controls="dataFrame" onclick="showData(this)">${translated('Data', language)}</button>`;
}

/** Its page loads when it is first wanted. */
export function dataTree(language: Language): Finished {
  return html`<iframe id="dataFrame" name="dataFrame" title="${translated('Data', language)}" hidden></iframe>
<style>
#divDesignHeader > div { display: flex; align-items: center; justify-content: space-between }
#divDesignBody { flex-direction: row }
#dataFrame { flex: none; width: 230px; border: 0; border-right: 1px solid var(--line-soft) }
#dataFrame[hidden] { display: none }
</style>
<script>
function showData(button) {
  const frame = document.getElementById("dataFrame");
  if (!frame.getAttribute("src")) frame.src = "cubes.html?beside";
  frame.hidden = !frame.hidden;
  button.setAttribute("aria-expanded", String(!frame.hidden));
}
</script>`;
}
