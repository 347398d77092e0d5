import type { Page } from 'playwright';

/** Opens the menu of a column of the first table and follows the names, through submenus to a choice. */
export async function chooseInColumn(page: Page, column: string, ...names: string[]): Promise<void> {
  const hasTouch = await page.evaluate(() => navigator.maxTouchPoints > 0);
  const head = page.locator(':is(#HTD1, #HTD101) th', { hasText: column }).first();
  await (hasTouch ? head.tap() : head.click());
  for (const [depth, name] of names.entries()) {
    const menu = page.locator('[id^=menuDiv_]').nth(depth);
    const row = menu.locator('tr').filter({ has: page.getByText(name, { exact: true }) });
    if (hasTouch) await row.tap();
    else if (depth < names.length - 1) await row.hover();
    else await row.click();
  }
}
