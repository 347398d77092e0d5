import { expect, test } from 'vitest';
import { opened } from '../opened';
import { getCurrentStageSkeleton, saveStageSkeleton } from './known';

test('the skeleton is that of the dashboard that was opened last; before that, of the first one', () => {
  const paths = [12, 13].map((stage) => `projects/demo/appDashboards/app_JOVREL_STAGE_${stage}.html`);
  for (const path of paths) saveStageSkeleton(path);
  Object.assign(opened, { XWstageName: '', XWdefaultStage: 'JOVREL_STAGE_12.php' });
  expect(getCurrentStageSkeleton()).toBe(paths[0]);
  opened.XWstageName = 'JOVREL_STAGE_13_paramDim_3_4.php?paramDim_3_4=a';
  expect(getCurrentStageSkeleton()).toBe(paths[1]);
  localStorage.clear();
});
