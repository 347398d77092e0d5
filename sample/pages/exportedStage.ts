/** Tells the phone app whether this server has a dashboard for it, and what to show until it is ready. */
import { dashboardWith } from '../dashboards/all';
import { jsonReply, type PageRequest, type Reply } from '../server/request';
import { askedStage, rememberChoices } from './choicesInApp';
import { dataFilesOf } from './dataOnDevice';
import { skeletonPath } from './stageInApp';

export function exportedStage({ form }: PageRequest): Reply {
  const { stage, choices } = askedStage(form.get('appstage') ?? '');
  const dashboard = dashboardWith(stage);
  if (!dashboard) return jsonReply({ bFound: false });
  const reply = jsonReply({
    bFound: true,
    skeletonStage: skeletonPath(stage),
    stageVersion: 9.3,
    fileList: dataFilesOf(dashboard), // the skeleton becomes the dashboard, with these data
  });
  return { ...reply, headers: { ...reply.headers, 'Set-Cookie': rememberChoices(stage, choices) } };
}
