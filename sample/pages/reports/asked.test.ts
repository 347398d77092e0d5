import { expect, test } from 'vitest';
import type { PageRequest } from '../../server/request';
import { asksForReport } from './asked';

const NEW_REPORT = '2,3,REPDSSxDIM,3_1,11;0_12;0|0|4|2024-03-01|2024-03-31|';

test.each([
  ['/easmain2.php', {}, true],
  ['/openfav.php?key=21', {}, false],
  ['/openfav.php?key=31&bRep=1', {}, true],
  ['/openfav.php', { key: '21', bRep: '0' }, false],
  ['/openfav.php', { key: '31', bRep: '1' }, true],
])(
  '%s with %o, from the dashboard that a new report was made on, asks for a report: %s',
  (address, fields, isReport) => {
    const { pathname: path, searchParams: query } = new URL(address, 'http://localhost');
    const form = new URLSearchParams({ EASMD: NEW_REPORT, ...fields });
    expect(asksForReport({ path, query, form } as PageRequest)).toBe(isReport);
  },
);
