import { expect, test } from 'vitest';
import { startSampleServer } from './server';

test('addresses that lead out of the served folders answer as unknown', async () => {
  const server = await startSampleServer({ port: 0 });
  const statuses = await Promise.all(
    ['/js/..%2f..%2fpackage.json', '/sample/start.js', '/projects/..%2f/JOVREL_STAGE_12.php'].map(
      async (path) => (await fetch(server.address + path)).status,
    ),
  );
  await server.close();
  expect(statuses).toEqual([404, 404, 404]);
});
