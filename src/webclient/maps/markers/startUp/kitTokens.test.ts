import { afterEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { startMapKit } from './kitTokens';

afterEach(() => vi.restoreAllMocks());

test('the map kit gets its token from the map service, and none when that fails', async () => {
  const init = vi.fn<(options: mapkit.MapKitInitOptions) => void>();
  Object.assign(globalThis, { mapkit: { init, addEventListener: () => {} } });
  page.mapServiceHost = 'https://maps.example';
  startMapKit();
  const ask = init.mock.calls[0]?.[0].authorizationCallback;
  const done = vi.fn();
  const fetched = vi.spyOn(window, 'fetch').mockResolvedValueOnce(new Response('{"token":"t1"}'));
  ask?.(done);
  await expect.poll(() => done).toHaveBeenCalledWith('t1');
  const [address, request] = fetched.mock.calls[0] ?? [];
  expect([address, String(request?.body)]).toEqual([
    'https://maps.example/mapsService/mapKit/service.php',
    'Product-Name=Xylar',
  ]);
  fetched.mockResolvedValueOnce(new Response('<h1>', { status: 502 }));
  ask?.(done);
  await expect.poll(() => fetched).toHaveBeenCalledTimes(2);
  expect(done).toHaveBeenCalledOnce();
});
