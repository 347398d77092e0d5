/** Tells the phone app whether this server has a dashboard for it, and what to show until it is ready. */
import { jsonReply, type PageRequest, type Reply } from '../server/request';
import { visitorOf } from '../server/visitor';
import { dashboardOffered } from './catalogue';
import { askedStage, rememberChoices } from './choicesInApp';
import { dataFilesOf } from './dataOnDevice';
import { skeletonPath } from './stageInApp';

export function exportedStage(request: PageRequest): Reply {
  const { stage, choices } = askedStage(request.form.get('appstage') ?? '');
  const dashboard = dashboardOffered(request, stage);
  if (!dashboard) return jsonReply({ bFound: false });
  const reply = jsonReply({
    bFound: true,
    skeletonStage: skeletonPath(stage),
    stageVersion: 9.3,
    fileList: dataFilesOf(dashboard, visitorOf(request)), // the skeleton becomes the dashboard, with these data
  });
  return { ...reply, headers: { ...reply.headers, 'Set-Cookie': rememberChoices(stage, choices) } };
}
