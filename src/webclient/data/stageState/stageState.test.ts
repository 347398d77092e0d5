import { afterEach, beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import { ReloadStageVars, setToogleFavItem } from './reloading';
import { takeUserValues } from './userValues';

/** The main page around a dashboard, as far as the person is known there. */
const main = parentPage();
if (!main) throw new Error('The tests run in a frame.');

beforeEach(() => {
  Object.assign(main, {
    CurrentUserKey: 7,
    sUserName: 'Ana',
    aMenuConf: { 12: false },
    aNamsFAVS: ['Favoritos', ['Abrir', 'Sales'], ['Borrar', 'Sales']],
    aNamsBPM: [['Proyectos', 'Nuevo', ['Abrir']]],
  });
});
afterEach(() => {
  Reflect.deleteProperty(main, 'CurrentUserKey');
  Reflect.set(window, 'opener', null);
});

test('a dashboard takes copies of what the main page knows of the person', () => {
  takeUserValues();
  expect([page.CurrentUserKey, page.sUserName, page.aMenuConf[12]]).toEqual([7, 'Ana', false]);
  expect([page.bGJDOffline, page.ghProduction, page.bMenuExplorer]).toEqual([true, false, false]);
  expect(page.aNamsFAVS).toEqual([
    'Favourites',
    ['Open_XWSep_open.gif', 'Sales'],
    ['Delete_XWSep_delete.gif', 'Sales'],
  ]);
  expect(page.aNamsBPM).toEqual([
    ['Project Manager_XWSep_projectmanager.gif', 'New_XWSep_new.gif', ['Open_XWSep_open.gif']],
  ]);
  expect(main.aNamsFAVS).toEqual(page.aNamsFAVS);
  expect(main.aNamsFAVS).not.toBe(page.aNamsFAVS);
});

test('the page that opened the dashboard comes first, if it knows the person', () => {
  Reflect.set(window, 'opener', { name: '', CurrentUserKey: 9, sUserName: 'Luis' });
  takeUserValues();
  expect([page.CurrentUserKey, page.sUserName]).toEqual([9, 'Luis']);
  Reflect.set(window, 'opener', { name: '', sUserName: 'Nobody' });
  takeUserValues();
  expect(page.sUserName).toBe('Ana');
});

test('changed lists reach the dashboard and the main page', () => {
  const sales = ['A', ['B', 'Sales'], ['C', 'Sales']];
  ReloadStageVars('nams_favs', sales);
  expect([page.aNamsFAVS[0], main.aNamsFAVS?.[0], sales[0]]).toEqual(['Favourites', 'Favourites', 'A']);
  ReloadStageVars('have_tasks', true);
  expect([page.bHaveAdvsTasks, main.bHaveAdvsTasks]).toEqual([true, true]);
  ReloadStageVars('constructor', []);
});

test('the templates for analyses go by name, then come the person’s own', () => {
  const own = ['Delta', 'Drill down', 'Linear Indicator Qualifiers', 'Performance Monitor', 'Previous periods'];
  const labels = ['Analysis Templates_XWSep_templates.gif', 'Cause/Effect', 'Comparative', ...own];
  ReloadStageVars('keys_ana_templates', []);
  ReloadStageVars('descs_ana_templates', []);
  expect(page.TDescs).toEqual([...labels, 'Trend with qualifiers', 'Trend']);
  ReloadStageVars('keys_ana_templates', [30]);
  ReloadStageVars('descs_ana_templates', ['Mine']);
  expect(page.TDescs.slice(-3)).toEqual(['Trend', '---', 'Mine']);
  expect(page.TKeys).toEqual(['T7', 'T2', 'T4', 'T5', 'T12', 'T3', 'T11', 'T6', 'T1', -1, 30]);
});

test('the explorer learns of a new favourite', () => {
  const told: unknown[] = [];
  Reflect.set(main, 'treeFrame', { updateTreeNode: (...values: unknown[]) => told.push(values) });
  setToogleFavItem('tree', '', true);
  setToogleFavItem(0, 5, true);
  expect(told).toEqual([[0, 5, true]]);
  Reflect.deleteProperty(main, 'treeFrame');
});
