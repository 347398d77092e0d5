import { beforeEach, expect, test } from 'vitest';
import { addressOf, addServer, changeServer, makeDefault, readServers, removeServer } from './serverList';

beforeEach(() => localStorage.clear());

test('the list of servers keeps its order but for the default one, which changes places', () => {
  expect(['https://a', ' http://b/ ', '  ', 'c'].map(addServer)).toEqual([0, 1, undefined, 2]);
  makeDefault(2);
  expect(readServers()).toEqual(['c/', 'http://b/', 'https://a/']);
  changeServer(1, '');
  changeServer(2, 'd:8080/e');
  removeServer(0);
  expect(readServers()).toEqual(['http://b/', 'd:8080/e/']);
  expect(localStorage.getItem('VQservers')).toBe('{"items":["http://b/","d:8080/e/"]}');
  expect(readServers().map(addressOf)).toEqual(['http://b/', 'http://d:8080/e/']);
});
