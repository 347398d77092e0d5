import { expect, test } from 'vitest';
import { replaceTextForFilter } from './filterText';

test('a filter holds none of the marks that separate filters', () => {
  expect(replaceTextForFilter('a<b|c&d_xwnl_"\\', false)).toBe('a_XWSAmp_lt;b_XWSPipe_c_XWSAmp_d<br>"\\');
  expect(replaceTextForFilter('"\\')).toBe('\\"\\\\');
});
