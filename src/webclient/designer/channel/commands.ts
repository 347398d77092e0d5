/** Each change of the design is a command to the server, which keeps the dashboard that is being designed. */

import { type MainPage, pageWith } from '../../../page';
import { call } from '../../common/attempt';
import { FT_ANF, FT_PHYS_TABLE } from '../../common/components/componentTypes';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { parentPage } from '../../common/windows/parentPage';
import { loadFrom } from '../../stage/posts/wholeStage';
import { typeIn } from '../layout/components';
import { moveMaps } from '../maps/repainting';
import { queueMove } from './moves';
import { enqueue } from './queue';
import { routeOf } from './routes';
import { noteChange, savePoint } from './savedState';
import { SERVER, sendCommand } from './sending';

/** Whether the page is to show the change; without a flag it does. Pages write it as a number, a word or a text. */
export type Flag = number | boolean | string;

/** Fields that pages fill in before they give a command: they belong to that alone. */
const OF_ONE_COMMAND = ['dashsgroupkey', 'scrollAtAddComp'];
/** The page shows them at once, and the server may get them twice. */
const SHOWN_ALREADY = ['Delete', 'DeleteChart', 'MoveChart', 'multiselwizaction'];

/** `target`: a component, several, "Stage", or the step that follows a save. */
export function StgParams(target: string, option: string, value: string, reloads?: Flag): void {
  const isTable = [FT_ANF, FT_PHYS_TABLE].includes(typeIn(target));
  const flag = isTable && option === 'CHARTCOLGalleryScs' ? 1 : reloads;
  const isSave = option === 'DB' && value === 'Save';
  const changesDesign = !isSave && option !== 'COPY' && !(option === 'DB' && value === 'Export');
  if (changesDesign) noteChange();
  if (option === 'Move') {
    queueMove(target, value, moveMaps(target, value) ? 0 : flag);
    return;
  }
  if (option === 'Delete' || option === 'DeleteChart') parentPage()?.objWDDialog?.close?.();
  const refreshes = target === 'Refresh';
  const fields = {
    ...takeFields(),
    ...(refreshes && { dashsgroupkey: 'Refresh,' }),
    CompId: refreshes ? '' : target,
    CompOption: option,
    CompNewValue: value,
    bReload: String(flag ?? ''),
  };
  const route = routeOf({ target, option, value, shows: flag === undefined || flag === null || Number(flag) !== 0 });
  const showsProgress = route.showsProgress && Boolean(flag) && option !== 'DB';
  const save = isSave ? savePoint() : undefined;
  const isSetting = target === 'Stage'; // the main page has a form for them
  const isShown = SHOWN_ALREADY.includes(option) || (isSetting && !route.isNewPage);
  enqueue({
    command: [target, option, value, reloads],
    isShown,
    ...(save && { refuse: save.failed }),
    run(end) {
      save?.begins();
      const needsAnswer = isSave || (route.updates && changesDesign && !isShown); // else there may be nothing to say
      const way = { ...route, showsProgress, changesButtons: option !== 'COPY' };
      sendCommand(fields, way, (hasFailed) => {
        if (hasFailed) save?.failed();
        if (hasFailed && isSetting && !isShown) call(parentPage(), { showStoredDetails: [] });
        end(hasFailed);
        if (hasFailed && needsAnswer && !isSave) showStoredDesign();
      });
    },
  });
}

/**
 * The answer may have got lost when the server had already changed the design: the page comes anew with what it has. Only
 * the main page keeps the one that shows when none comes.
 */
function showStoredDesign(): void {
  if (!pageWith<MainPage>(parentPage(), 'loadStage')) return;
  loadFrom(SERVER, () => {}); // the person knows already when there is no server
}

function takeFields(): Record<string, string> {
  const fields = OF_ONE_COMMAND.map((id) => [id, fieldWithId(id)?.value ?? '']);
  for (const id of OF_ONE_COMMAND) setFieldValue(id, '');
  return Object.fromEntries(fields);
}
