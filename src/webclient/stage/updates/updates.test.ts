import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { Is_TD } from '../../table/model/ids';
import { GetStageKey } from '../lifeCycle/stageNumber';
import { dcb_openWebDesigner } from './designerAnswers';
import { ShowHide, UpdateHtml, UpdateValue } from './elementUpdates';
import { SetCheckLang } from './languageMenu';
import { DoCellExecute } from './valueComponents';

beforeEach(() => {
  document.body.innerHTML = `
    <div id="DTD1_CHART">drawn</div><input id="Stage" value="JOVREL_STAGE_12.php">
    <span id="menu" data-onclick="EASMenu(event,3)"></span><span id="link" onclick="this.title='clicked'"></span>`;
});

const content = () => document.getElementById('DTD1_CHART')?.textContent;

test('a reply changes what the dashboard has, and leaves a chart that shows', () => {
  UpdateValue('missing', '1');
  UpdateHtml('CHARTTD1', 'new', true);
  expect(content()).toBe('drawn');
  ShowHide('DTD1_CHART');
  UpdateHtml('CHARTTD1', 'new', true);
  expect(content()).toBe('new');
});

test('names tell pivot tables and saved dashboards', () => {
  expect(['', 'TD100', 'TD7Option', 'TD101', 'CELL1'].map(Is_TD)).toEqual([true, true, true, false, false]);
  expect(GetStageKey()).toBe(12);
  UpdateValue('Stage', 'blank.php');
  expect(GetStageKey()).toBe(-1);
});

test('the menu of languages ticks the one of the user', () => {
  page.aLanguageKeys = [901, 902];
  Reflect.set(window, 'userlangkey', 2);
  expect(SetCheckLang(['Language', 'Español', 'English'])).toEqual(['Language', 'Español', '*English']);
});

test('a cell runs its own action, but no drill menu', () => {
  expect(['menu', 'link', 'missing'].map(DoCellExecute)).toEqual([false, true, false]);
  expect(document.getElementById('link')?.title).toBe('clicked');
});

test('the answer about the dashboard to edit opens it, or makes a new one', () => {
  const MainMenu = vi.fn();
  const SetStageModalValues = vi.fn();
  Object.assign(window, { MainMenu, SetStageModalValues });
  dcb_openWebDesigner('12');
  dcb_openWebDesigner('-1_XWSNewStg_Costs_XWSNewStg_4');
  expect(MainMenu).toHaveBeenCalledWith('EST,12');
  expect(SetStageModalValues).toHaveBeenCalledWith('Costs_XWSNewStg_4_XWSNewStg_');
});
