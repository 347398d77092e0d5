import type { FrameLocator, Locator, Page } from 'playwright';

/** Opens the menu of a part of the report that is edited, and follows the names, through submenus to a choice. */
export async function chooseInReport(report: Page | FrameLocator, part: Locator, ...names: string[]): Promise<void> {
  await part.click({ button: 'right', position: { x: 2, y: 2 } });
  for (const [depth, name] of names.entries()) {
    const row = report.locator('[id^=menuDiv_]').nth(depth).getByText(name, { exact: true });
    await (depth < names.length - 1 ? row.hover() : row.click());
  }
}
