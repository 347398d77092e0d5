import { expect, test } from 'vitest';
import { carryOut } from './commands';
import { beginAnew } from './design';

test('a new line lies where nothing hides it', () => {
  beginAnew();
  const add = (value: string) => carryOut({ target: '', option: 'NewComp', value, form: new URLSearchParams() });
  add('180,10,900,600,400');
  expect(add('176,50,1000,500,10')).toMatchObject({ left: 50, top: 1320 });
});
