import { afterEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { tableOf } from '../../table/model/testTable';
import type { DrawingRequest } from './drawingRequest';
import { drawOnServer, setChartJS } from './serverDrawing';

afterEach(() => vi.unstubAllGlobals());

/** Has the server answer with this markup, and gives the fields that it got. */
async function draw(markup: string, request: Partial<DrawingRequest> = {}): Promise<URLSearchParams> {
  const answer = vi.fn(
    async (_address: string, _post: RequestInit) => new Response(`setChartJS(${JSON.stringify({ js: markup })})`),
  );
  vi.stubGlobal('fetch', answer);
  document.body.innerHTML = '<div id="DTD3_CHART"></div>';
  const packet = { srcChartGUI: 'look', srcChartData: 'data' };
  await drawOnServer('DTD3_CHART', packet, {
    word: 'CHARTGallery',
    value: '',
    table: undefined,
    options: {},
    ...request,
  });
  return answer.mock.calls[0]?.[1].body as URLSearchParams;
}

test('the server learns what to draw, and its picture brings the definition', async () => {
  const table = Object.assign(tableOf(), { EscId: 'TD3', GraphMD: 'old' });
  const where = { phpDirLoc: '/php', repository: 'demo', bIndRows: 0 } as unknown as DrawingRequest['value'];
  const fields = await draw('<img id="picture"><i id="CHART_TD3_MAP_MD" hidden>new</i>', { table, value: where });
  expect(Object.fromEntries(fields)).toMatchObject({
    srcEASOption: 'Gallery',
    srcChartGUI: 'look',
    srcCommand: 'ChartIndex|@|DTD3|_*_|phpDirLoc|@|/php|_*_|repository|@|demo|_*_|bIndRows|@|0',
  });
  expect(document.querySelector('#DTD3_CHART > #picture')).not.toBeNull();
  expect([table.GraphMD, page.bWaitAjax]).toEqual(['new', false]);
});

test('a page that has asked itself hands over the picture', () => {
  const table = Object.assign(tableOf(), { EscId: 'TD3_1', GraphMD: 'old' });
  document.body.innerHTML = '<div id="DTD3_1_CHART"></div>';
  Object.assign(page, { currentTD_ID: 'DTD3_1_CHART', oJovrelTableTemp: table, bWaitAjax: true });
  setChartJS({ js: '<b>_AEChart_</b><i id="CHART_TD3_1_MAP_MD">new</i>' });
  expect(document.querySelector('#DTD3_1_CHART > b')?.textContent).toBe('Æ');
  expect([table.GraphMD, page.bWaitAjax, page.oJovrelTableTemp]).toEqual(['new', false, null]);
});

test('nothing in the picture runs', async () => {
  const ran = vi.fn();
  vi.stubGlobal('ran', ran);
  await draw(`<p><b><script>ran()</script></b></p><img src="x:" onerror="ran()"><a href=" java\nscript:ran()">go</a>
    <svg><a><animate attributeName="href" values="javascript:ran()"/></a></svg><i data-onclick="DDRow()">1</i>`);
  document.querySelector('a')?.click();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(ran).not.toHaveBeenCalled();
  expect(
    document.querySelector('#DTD3_CHART')?.querySelector('script, animate, [onerror], [data-onclick], [href]'),
  ).toBeNull();
});
