/** Tells the phone app whether this server has a dashboard for it, and what to show until it is ready. */
import { viewOf } from '../dashboards/view';
import { jsonReply, type PageRequest, type Reply } from '../server/request';
import { visitorOf } from '../server/visitor';
import { askedFor } from './askedInApp';
import { dashboardOffered } from './catalogue';
import { askedStage, rememberChoices } from './choicesInApp';
import { dataFilesOf } from './dataOnDevice';
import { picturesIn, skeletonPath } from './stageInApp';

export function exportedStage(request: PageRequest): Reply {
  const { stage, choices } = askedStage(request.form.get('appstage') ?? '');
  const dashboard = dashboardOffered(request, stage);
  if (!dashboard) return jsonReply({ bFound: false });
  const person = visitorOf(request);
  // The skeleton becomes the dashboard, with these files. Where nobody knows them yet, the app waits for the page itself.
  const isKnown = !dashboard.asksFreely || choices.size > 0 || askedFor(person, dashboard).length > 0;
  const skeleton = {
    skeletonStage: skeletonPath(stage),
    fileList: [...dataFilesOf(dashboard, person), ...picturesIn(viewOf(dashboard, { ...request, form: choices }))],
  };
  const reply = jsonReply({ bFound: true, stageVersion: 9.3, ...(isKnown && skeleton) });
  return { ...reply, headers: { ...reply.headers, 'Set-Cookie': rememberChoices(stage, choices, person) } };
}
