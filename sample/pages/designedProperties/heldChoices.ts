/** Lists and ticks of the panel show what holds: menus change a component, too, and the server may refuse a change. */
import { script } from '../../server/markup';

/** What was chosen last may still be on its way. It is looked up once the dashboard has its answer. */
export const HELD_CHOICES_SCRIPT = script`
let choices = 0;
async function showChoices() {
  const known = choices;
  const answer = await fetch(location.href, { method: "POST", body: new URLSearchParams({ compID: component, nAuxStage: stage }) });
  const held = answer.ok && new DOMParser().parseFromString(await answer.text(), "text/html");
  const fields = (page) => Array.from(page.querySelectorAll("select, [type=checkbox]"));
  const [shown, others] = [fields(document), held ? fields(held) : []];
  if (choices !== known || !isAnswered() || shown.length !== others.length) return;
  const calculation = document.getElementById("calculation");
  if (calculation) Object.assign(calculation.dataset, held.getElementById("calculation").dataset);
  others.forEach(({ checked, value }, at) => Object.assign(shown[at], { checked, value }));
  ask();
}
const isAnswered = () => !parent.waitingDesignCommands && dashboard.isDesignSettled?.();
let looking;
function showChoicesWhenAnswered() {
  clearTimeout(looking); // both the choice and its answer ask for it
  if (isAnswered()) showChoices().catch(() => {}); // the server tells nothing: what was chosen stays
  else looking = setTimeout(showChoicesWhenAnswered, 200);
}`;
