import type { TabBar, TabRecord } from '../device';
import { addControl } from './controls';

const HEIGHT = '48px';

const bar = document.createElement('nav');
bar.className = 'bar';
bar.role = 'toolbar';
bar.hidden = true;
addControl(bar);

class BrowserTabBar implements TabBar {
  readonly SHOW_AS_ACTION_ALWAYS = 2;
  tabs: readonly TabRecord[] = [];
  private selected?: TabRecord;
  private report?: number;

  setTabs(tabs: readonly TabRecord[]): void {
    this.tabs = [...tabs];
    bar.replaceChildren(...tabs.map((tab) => this.buttonOf(tab)));
    this.selected = tabs[0];
    clearTimeout(this.report);
    this.report = setTimeout(() => this.selected?.select(this.selected));
  }

  show(done: () => void): void {
    bar.hidden = false;
    document.documentElement.style.paddingTop = HEIGHT;
    setTimeout(done);
  }

  hide(): void {
    bar.hidden = true;
    document.documentElement.style.paddingTop = '';
  }

  private buttonOf(tab: TabRecord): HTMLButtonElement {
    const button = document.createElement('button');
    button.title = tab.name;
    const icon = new Image(22, 22);
    icon.alt = '';
    icon.src = tab.icon;
    button.append(icon, tab.name);
    button.onclick = () => this.tap(tab);
    return button;
  }

  /** The tabs are commands: which one was tapped last is not shown. */
  private tap(tab: TabRecord): void {
    const last = this.selected;
    if (tab === last) {
      tab.reselect(tab);
      return;
    }
    this.selected = tab;
    last?.unselect(last);
    tab.select(tab);
  }
}

export const tabBar: TabBar = new BrowserTabBar();
