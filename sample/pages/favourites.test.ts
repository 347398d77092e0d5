import { expect, test } from 'vitest';
import { keep, opened } from '../designer/design';
import { startSampleServer } from '../server/server';

test('a dashboard that came while the server runs can be a favourite', async () => {
  const server = await startSampleServer({ port: 0 });
  keep({ ...opened(), key: 950 });
  const reply = await fetch(`${server.address}/toggleFav.php?itemtype=-1&stagekey=950`);
  expect(await reply.text()).toContain('"keys_favsxusr", [12, 950]');
  await server.close();
});
