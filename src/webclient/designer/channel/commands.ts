/** Each change of the design is a command to the server, which keeps the dashboard that is being designed. */
import { call } from '../../common/attempt';
import { FT_ANF, FT_PHYS_TABLE } from '../../common/components/componentTypes';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { parentPage } from '../../common/windows/parentPage';
import { typeIn } from '../layout/components';
import { moveMaps } from '../maps/repainting';
import { postMove } from './moves';
import { type CommandCall, enqueue, refuseSaves, type Step } from './queue';
import { routeOf } from './routes';
import { noteChange, savePoint } from './savedState';
import { type Failure, sendCommand } from './sending';
import { showStoredDesign } from './storedDesign';

/** Whether the page is to show the change; without a flag it does. Pages write it as a number, a word or a text. */
export type Flag = number | boolean | string;

/** Fields that pages fill in before they give a command: they belong to that alone. */
const OF_ONE_COMMAND = ['dashsgroupkey', 'scrollAtAddComp'];
/** The page shows them at once, and the server may get them twice. */
const SHOWN_ALREADY = ['Delete', 'DeleteChart', 'Move', 'MoveChart', 'multiselwizaction'];

/** `target`: a component, several, "Stage", or the step that follows a save. */
export function StgParams(target: string, option: string, value: string, reloads?: Flag): void {
  giveCommand([target, option, value, reloads]);
}

/**
 * `stored`: the page before this one has left the command behind. This one doesn't show it, and is told once the server has
 * it.
 */
export function giveCommand([target, option, value, reloads]: CommandCall, stored?: () => void): void {
  const isMove = option === 'Move';
  const isTable = [FT_ANF, FT_PHYS_TABLE].includes(typeIn(target));
  let flag = isTable && option === 'CHARTCOLGalleryScs' ? 1 : reloads;
  if (isMove && !stored && moveMaps(target, value)) flag = 0;
  const isSave = option === 'DB' && value === 'Save';
  const changesDesign = !isSave && option !== 'COPY' && !(option === 'DB' && value === 'Export');
  if (changesDesign) noteChange();
  if (option === 'Delete' || option === 'DeleteChart') parentPage()?.objWDDialog?.close?.();
  const refreshes = target === 'Refresh';
  const fields = {
    ...(!isMove && takeFields()),
    ...(refreshes && { dashsgroupkey: 'Refresh,' }),
    CompId: refreshes ? '' : target,
    CompOption: option,
    CompNewValue: value,
    bReload: String(flag ?? ''),
  };
  const shows = flag === undefined || flag === null || Number(flag) !== 0;
  const route = routeOf({ target, option, value, shows });
  const showsProgress = route.showsProgress && Boolean(flag) && option !== 'DB';
  const save = isSave ? savePoint() : undefined;
  const isSetting = target === 'Stage'; // the main page has a form for them
  const isShown = !stored && (SHOWN_ALREADY.includes(option) || (isSetting && !route.isNewPage));
  const step: Step = {
    command: [target, option, value, isMove ? flag : reloads],
    isShown,
    isInBackground: isMove,
    ...(save && { refuse: save.failed }),
    run(end) {
      save?.begins();
      const ended = (failure?: Failure) => {
        // Where only the answer got lost, the server may have changed the design.
        if (changesDesign && failure !== 'refused') stored?.();
        if (!failure) {
          end();
          return;
        }
        save?.failed();
        if (isSetting && !isShown) call(parentPage(), { showStoredDetails: [] });
        const isOverdue = isShown && failure === 'unanswered';
        if (isOverdue || !changesDesign) {
          end(isOverdue ? step : undefined);
          return;
        }
        refuseSaves();
        if (isShown) showStoredDesign(end, step);
        else if (shows && !stored) showStoredDesign(end);
        else end();
      };
      if (isMove) void postMove(fields).then(ended);
      else sendCommand(fields, { ...route, showsProgress, changesButtons: option !== 'COPY' }, ended);
    },
  };
  enqueue(step);
}

function takeFields(): Record<string, string> {
  const fields = OF_ONE_COMMAND.map((id) => [id, fieldWithId(id)?.value ?? '']);
  for (const id of OF_ONE_COMMAND) setFieldValue(id, '');
  return Object.fromEntries(fields);
}
