import { afterEach, expect, test, vi } from 'vitest';
import type { MainPage } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import { layOut, select } from '../layout/testLayout';
import { noteOutdatedProperties, renewOutdatedProperties, showPropsLayout } from './relay';

const main = parentPage() as MainPage;
const asked = vi.fn();

afterEach(() => {
  vi.restoreAllMocks();
  Reflect.deleteProperty(main, 'showPropsLayout');
  Object.assign(main, { objWDDialog: null, sWDComp: '' });
});

test('once the server has refused a change, the panel asks again for what it shows', () => {
  const column = ['1', '2', 'TD1'];
  const sWDComp = ['155_1', ...column].join('_XWColInfo_');
  Object.assign(main, { showPropsLayout: asked, sWDComp, objWDDialog: { close() {}, isLoaded: true } });
  renewOutdatedProperties();
  expect(asked).not.toHaveBeenCalled();
  noteOutdatedProperties();
  renewOutdatedProperties();
  expect(asked.mock.calls).toEqual([['155', '1', column]]);
});

test('the panel learns where a component went before its page was there, but not from a dashboard that has gone', () => {
  const { stage } = layOut({ '115_1': [10, 20, 100, 50] }, { INFO: { '115_1': [] } });
  const frame = document.createElement('iframe');
  stage.append(frame);
  const { document: properties } = Object.assign(frame.contentWindow as Window, { aCompId: [115, 1] });
  properties.body.innerHTML = '<input name="bLeft"><input name="bTop">';
  const left = () => properties.querySelector('input')?.value;
  let loaded = () => {};
  const on = (_event: string, run: () => void) => {
    loaded = run;
  };
  Object.assign(main, { showPropsLayout: () => Object.assign(main, { objWDDialog: { close() {}, frame, on } }) });
  const { divOrig: element } = select('115_1');
  showPropsLayout('115_1');
  Object.assign(element?.style ?? {}, { left: '30px' });
  loaded();
  expect(left()).toBe('30');
  vi.spyOn(document, 'defaultView', 'get').mockReturnValue(null);
  Object.assign(element?.style ?? {}, { left: '0' });
  loaded(); // as where a folded panel opens later
  expect(left()).toBe('30');
});
