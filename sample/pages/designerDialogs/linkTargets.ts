/** Dialogs for what a link on a designed dashboard leads to: a dashboard, a group of them, an analysis or a report. */
import { dashboards, groups } from '../../dashboards/dashboardList';
import { languageOf } from '../../server/language';
import { type Finished, html, script } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { analyses, named, reports } from '../analysesAndReports';
import { dialogPage } from '../dialog';

/** The asking window, the component, what is chosen, whether the component is new, and whether a group is wanted. */
export function dashboardTargetPage(request: PageRequest): Finished {
  const allGroups = groups().map(({ name }, index) => ({ key: index + 1, name }));
  const choose = script`
function ask() {
  const [, , current, , isGroup] = getDialogArgument();
  offer(String(isGroup) === "true" ? ${named(allGroups, request)} : ${named(dashboards(), request)}, current);
}`;
  return targetPage(request, choose, languageOf(request).texts.Stage);
}

/** Answers the key of an analysis. For a report it also says that this opens in a window of its own. */
export function savedTargetPage(request: PageRequest): Finished {
  const isReport = request.query.get('type') === '1';
  const choose = script`
function ask() { offer(${named(isReport ? reports : analyses, request)}, getDialogArgument()[2]); }`;
  const { 575: report, 714: favourite } = languageOf(request).texts;
  return targetPage(request, choose, isReport ? report : favourite, isReport ? ',0' : '');
}

function targetPage(request: PageRequest, choose: Finished, label: string, ending = ''): Finished {
  const end = script`
function offer(targets, current) {
  document.title = ${label};
  const list = document.querySelector("select");
  for (const { key, name } of targets) list.add(new Option(name, key));
  if (targets.some(({ key }) => String(key) === String(current))) list.value = current;
  list.focus();
}
function answer(button) {
  setDialogReturnValue(document.querySelector("select").value + ${ending});
  closeDialog(button);
}`;
  return dialogPage(request, html`<label><span>${label}</span><select></select></label>`, choose.text + end.text);
}
