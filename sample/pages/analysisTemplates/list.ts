/** The person's templates: new ones are made here, and others thrown away. */
import { languageOf } from '../../server/language';
import { type Finished, html, lines, script } from '../../server/markup';
import { type PageRequest, pageReply, type Reply } from '../../server/request';
import { formPage } from '../dialog';
import { keepTemplate, listsOf, type Template, templatesOf } from './saved';

/**
 * Reads the templates named by the cookie, drops the deleted one, adds the new one and writes the
 * cookie anew. Deleting only takes the key out of the cookie: the template stays in the server's
 * map, whose size yields the next key, so no key is given out twice while the server runs.
 */
export function templatesPage(request: PageRequest): Reply {
  const { form } = request;
  const own = templatesOf(request).filter(({ key }) => key !== form.get('deleted'));
  const made = form.get('template');
  const templates = made ? [...own, keepTemplate(made)] : own;
  // The dots are what templatesOf splits at, as in "A101.A103". After the last template is deleted
  // the value is empty, which its pattern doesn't match, so the list is empty next time too.
  const cookie = `analysisTemplates=${templates.map(({ key }) => key).join('.')}; Path=/; SameSite=Lax; Max-Age=31536000`;
  // The page is built from `templates`, because the cookie of this request still holds the old
  // list. A plain visit sends no form and leaves the cookie alone.
  return pageReply(page(request, templates), form.size > 0 ? { 'Set-Cookie': cookie } : {});
}

function page(request: PageRequest, templates: readonly Template[]): Finished {
  const { 50: add, 67: close, 90: save, 193: remove, 201: title, 913: explanation } = languageOf(request).texts;
  const rows = templates.map(
    ({ key, name }) =>
      html`<li><span>${name}</span><button name="deleted" value="${key}" type="submit" aria-label="${remove}: ${name}">${remove}</button></li>`,
  );
  // Only the delete buttons really submit the form, each with its key as "deleted". The add button
  // stops the submit and opens the wizard, whose answer keep() posts as "template". The alert
  // stays hidden until that post fails; its button then tries again with the same template.
  const body = html`
<style>
h1 { font-size: 20px; }
ul { margin: 16px 0; padding: 0; list-style: none; }
li { display: flex; align-items: center; justify-content: space-between; padding: 8px 0; border-top: 1px solid var(--line-soft); }
li button { border-color: var(--line); background: var(--ground); color: var(--text); }
</style>
<h1>${title}</h1><p>${explanation}</p>
<p id="wrong" role="alert" hidden><span></span> <button type="button">${save}</button></p>
<form id="templates" method="post" action="ana_templates.php">
<ul>${rows}</ul>
<div class="buttons"><button type="button" onclick="parent.closeAppEAS ? parent.closeAppEAS() : close()">${close}</button>
<button type="submit" id="newButton" onclick="event.preventDefault(); make()">${add}</button></div></form>`;
  // `lists` has to stand before SCRIPT, whose ask() hands each list to the dashboard. After a
  // successful post keep() loads the page again, so the dashboard gets the lists with the new
  // template.
  return formPage(request, body, lines([script`const lists = ${listsOf(templates)};`, SCRIPT]).text);
}

/** The dashboard that opened this page offers the templates from now on. */
const SCRIPT = script`
function ask() {
  document.title = ML[201];
  const dashboard = opener ?? parent;
  for (const [name, list] of Object.entries(lists)) dashboard.ReloadStageVars?.(name.toLowerCase(), list);
}
function make() {
  openWindowDialog("new_ana_template.php", [ML[201]], null, 760, 430, keep);
}
async function keep(template) {
  const body = new URLSearchParams({ template });
  const answer = await fetch("ana_templates.php", { method: "POST", body }).catch(() => undefined);
  if (answer?.ok) {
    location.replace("ana_templates.php");
    return;
  }
  const wrong = document.getElementById("wrong");
  wrong.hidden = false;
  wrong.firstElementChild.textContent = ML[785];
  wrong.lastElementChild.onclick = () => keep(template); // it would be a pity to lose it
}`;
