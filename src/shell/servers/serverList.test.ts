import { beforeEach, expect, test } from 'vitest';
import { addServer, changeServer, makeDefault, readServers, removeServer } from './serverList';

beforeEach(() => localStorage.clear());

test('the list of servers keeps its order but for the default one, which changes places', () => {
  expect(['a', ' b/ ', '  ', 'c'].map(addServer)).toEqual([0, 1, undefined, 2]);
  makeDefault(2);
  expect(readServers()).toEqual(['c/', 'b/', 'a/']);
  changeServer(1, '');
  changeServer(2, 'd');
  removeServer(0);
  expect(readServers()).toEqual(['b/', 'd/']);
  expect(localStorage.getItem('VQservers')).toBe('{"items":["b/","d/"]}');
});
