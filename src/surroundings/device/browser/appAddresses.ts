import type { DeviceEvents } from '../device';

/** Tells the app what a page asks of it by going to an "app:" address. */
export function openAppAddress(address: string, events: Partial<DeviceEvents>): void {
  const [, name = '', request = ''] = /^app:(?:\/\/)?([^?]*)\??(.*)$/s.exec(address) ?? [];
  // Pages write a blank as "+"; "%20" is what the browser made of one that they left.
  const text = request.replaceAll('%20', ' ');
  const actions = new Map([
    ['summonXWstage', () => events.openStage?.(text)],
    ['summonXWeas', () => events.openAnalysis?.(text)],
    ['logout', () => events.logout?.()],
    ['autorefreshstage', () => events.refreshStage?.()],
  ]);
  const action = actions.get(name);
  if (action) setTimeout(action);
  else console.warn(`The app has no address "${name}".`);
}
