import { afterEach, expect, test, vi } from 'vitest';
import { device } from '../device';
import { doMenuAction, lastCommand } from '../tabs/runCommands';
import { fsXWerrHandler } from './fileErrors';

afterEach(() => vi.restoreAllMocks());

test.each([
  ['a number', { code: 10 }, 'QUOTA_EXCEEDED_ERR'],
  ['a name', { code: 'SECURITY_ERR' }, 'SECURITY_ERR'],
  ['the event of a reader', { target: { error: { code: 1 } } }, 'NOT_FOUND_ERR'],
  ['nothing known', { code: 99 }, 'Unknown Error'],
])('an error of the files is told by its name, and ends the session: %s', (_, failure, name) => {
  const alert = vi.spyOn(device, 'alert').mockResolvedValue();
  doMenuAction('refresh');
  fsXWerrHandler(failure);
  expect(alert).toHaveBeenCalledWith(` fsXWerrHandler: ${name}`, 'Dashboards Message');
  expect(lastCommand.tabBarLastHit).toBe('logout');
});
