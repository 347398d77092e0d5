import { goOnWith, isBeingDesigned, NEW_KEY, opened } from '../../designer/design';
import { saveNew } from '../../designer/managingDesigns';
import { beginFromTemplate, groupIn } from '../../designer/templates';
import { languageOf } from '../../server/language';
import { call, globals, script } from '../../server/markup';
import type { Answer, PageRequest } from '../../server/request';
import { dashboardValues } from '../catalogue';
import { copiesIn } from '../copies';
import { designerPage, nextStep, reply } from '../designer';
import { tellSaved } from '../passingNote';

/** The dashboard that is open is saved for the first time, and its page learns its number; or an empty one begins. */
export function addDashboard(request: PageRequest): Answer {
  const { form } = request;
  const group = form.get('idGroupKey') ?? '';
  const isOpen = isBeingDesigned(NEW_KEY);
  if (isOpen) goOnWith(NEW_KEY);
  else beginFromTemplate(group);
  saveNew(form.get('idStageName') ?? '', groupIn(group));
  if (!isOpen) return designerPage({ ...request, form: new URLSearchParams() });
  const { key } = opened();
  const lists = Object.entries(dashboardValues(copiesIn(request)));
  const step = form.get('CompOption') ?? '';
  const leaves = /^(?:gohome|GoStagesGroup)/.test(step);
  return reply([
    tellSaved(languageOf(request)),
    // The dashboard's own page looks there before it shows itself to its author as readers see it.
    globals(Object.fromEntries(lists.flatMap(([list, values]) => placesOf(list).map((place) => [place, values])))),
    script`parent.nAuxStage = ${key};`,
    nextStep(step),
    leaves ? undefined : call('parent.parent.GoStageNotExported', key),
  ]);
}

const placesOf = (list: string) => [`parent.${list}`, `parent.parent.${list}`];
