/** The way of a person without a mouse. */
import type { Frame, Page } from 'playwright';
import { expect } from 'vitest';

/** What a screen reader would say of the element with the focus, in whichever frame. */
async function focused(page: Page): Promise<string> {
  let frame: Frame | null = page.mainFrame();
  let name = '';
  while (frame) {
    const element = (await frame.evaluateHandle(() => document.activeElement as Node)).asElement();
    name = (await element?.evaluate(nameOf).catch(() => '')) ?? '';
    frame = (await element?.contentFrame().catch(() => null)) ?? null; // its page may go meanwhile
  }
  return name;
}

function nameOf(node: Node): string {
  const element = node as HTMLElement;
  const named = document.getElementById(element.getAttribute('aria-labelledby') ?? '');
  const label = element.ariaLabel ?? (element as HTMLInputElement).labels?.[0]?.textContent;
  const text = named?.textContent ?? label ?? (element as HTMLImageElement).alt ?? element.textContent;
  return text.trim() || element.title;
}

/** Goes on with the Tab key until it comes to what has this name. It may be there already. */
export async function tabTo(page: Page, name: string): Promise<void> {
  const passed = [await focused(page)];
  while (passed.at(-1) !== name) {
    expect(passed.length, `${name} among ${passed.join(', ')}`).toBeLessThan(40);
    await page.keyboard.press('Tab');
    passed.push(await focused(page));
  }
}

export async function press(page: Page, ...keys: string[]): Promise<void> {
  for (const key of keys) await page.keyboard.press(key);
}

export const focusOn = (page: Page, name: string) => expect.poll(() => focused(page)).toBe(name);
