/** Lists and ticks of the panel show what holds: menus change a component, too, and the server may refuse a change. */
import { script } from '../../server/markup';

/** What was chosen last may still be on its way. It is looked up once the dashboard has its answer. */
export const HELD_CHOICES_SCRIPT = script`
let choices = 0;
async function showChoices() {
  const known = choices;
  const answer = await fetch(location.href, { method: "POST", body: new URLSearchParams({ compID: component, nAuxStage: stage }) });
  if (!answer.ok) return;
  const held = new DOMParser().parseFromString(await answer.text(), "text/html");
  if (choices !== known || !isAnswered()) return;
  const [shown, others] = [document, held].map((page) => page.querySelectorAll("select, [type=checkbox]"));
  if (shown.length !== others.length) document.body.replaceChildren(...document.importNode(held.body, true).childNodes);
  else others.forEach(({ checked, value }, at) => Object.assign(shown[at], { checked, value }));
  const calculation = document.getElementById("calculation");
  if (calculation) Object.assign(calculation.dataset, held.getElementById("calculation").dataset);
  ask();
}
const isAnswered = () => !parent.waitingDesignCommands && dashboard.isDesignSettled?.();
let looking;
function showChoicesWhenAnswered() {
  clearTimeout(looking); // both the choice and its answer ask for it
  if (isAnswered()) showChoices().catch(() => {}); // the server tells nothing: what was chosen stays
  else looking = setTimeout(showChoicesWhenAnswered, 200);
}`;
