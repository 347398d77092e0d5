import { expect, test } from 'vitest';
import { GetStageAct, GetStageKey } from './stageNumber';

test.each([
  ['JOVREL_STAGE_12.php', 12, '12'],
  ['blank.php', -1, -1],
  ['', -1, -1],
])('a page that names itself "%s" shows the dashboard %s', (name, key, shown) => {
  document.body.innerHTML = `<input id="Stage" value="${name}"><span id="nStage"> ${name} </span>`;
  expect([GetStageKey(), GetStageAct()]).toEqual([key, shown]);
});
