import type { TabBar, TabRecord } from '../device';
import { addControl } from './controls';

const HEIGHT = '48px';

const bar = document.createElement('nav');
bar.className = 'bar';
bar.hidden = true;
bar.innerHTML = '<button class="back" aria-label="Back">&#x25C1;</button><span class="tabs" role="tablist"></span>';
const list = bar.querySelector<HTMLElement>('.tabs') as HTMLElement;
addControl(bar);

/** The browser has no back key of its own to show, so the bar carries one. */
export const backButton = bar.querySelector('.back') as HTMLButtonElement;

class BrowserTabBar implements TabBar {
  readonly SHOW_AS_ACTION_ALWAYS = 2;
  tabs: readonly TabRecord[] = [];
  private selected?: TabRecord;
  private report?: number;

  setTabs(tabs: readonly TabRecord[]): void {
    this.tabs = [...tabs];
    list.replaceChildren(...tabs.map((tab) => this.buttonOf(tab)));
    this.mark(tabs[0]);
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
    button.role = 'tab';
    button.title = tab.text || tab.command;
    const icon = new Image(24, 24);
    icon.alt = button.title;
    icon.src = tab.icon;
    button.append(icon);
    button.onclick = () => this.tap(tab);
    return button;
  }

  private tap(tab: TabRecord): void {
    const last = this.selected;
    if (tab === last) {
      tab.reselect(tab);
      return;
    }
    this.mark(tab);
    last?.unselect(last);
    tab.select(tab);
  }

  private mark(selected: TabRecord | undefined): void {
    this.selected = selected;
    [...list.children].forEach((button, at) => {
      button.ariaSelected = String(this.tabs[at] === selected);
    });
  }
}

export const tabBar: TabBar = new BrowserTabBar();
