/** How long the server may keep the dashboard's data before it asks for them again. */
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import '../../../common/pageContext';
import '../../../common/texts/table';
import '../panel/tabs';
import { changeStage, SHOWN } from './changing';
import { stored } from './stored';

const OFF = '6';
/** Where nobody hosts the server, this one stands for "off". */
const YEARLY = '4';

/** Each row has the code of its time in its id. */
const rowOf = (code: string) => `cache${code}`;

export function buildCache(place: HTMLElement): void {
  const { ML, gbQTM_WMode: isHosted } = page;
  const times: [code: string, label: string][] = [
    ['0', ML.Daily],
    ['2', ML.Weekly],
    ['3', ML.Monthly],
    [YEARLY, isHosted ? ML.Yearly : ML.Disable],
    ['5', ML.NeverExpire],
  ];
  if (isHosted) times.push([OFF, ML.Disable]);
  const rows = times.map(([code, label]) => ({ id: rowOf(code), label: label.trim() }));
  const list = ui.radioList(place, ML.Cache, rows);
  page.listDashCache = list;
  const code = stored('cache');
  if (code !== undefined) {
    const row = rowOf(String(code) === OFF && !isHosted ? YEARLY : String(code));
    list.selected = rows.some(({ id }) => id === row) ? row : rowOf('0');
  }
  list.on('select', (id) => changeStage('Cache', id.slice('cache'.length), SHOWN));
}
