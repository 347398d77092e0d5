/*
 * Adds a layer to a map that is shown in a frame of its own, by way of a dialog with a sequence of
 * steps inside it. The dialog is accepted at the end, and the map must then name the new layer,
 * without an additional step in the history.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
beforeAll(async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_77.php');
});
afterAll(() => journey.close());

test('a map of another server shows the layers that its dialog hands back', async () => {
  const { page } = journey;
  const server = page.frameLocator('#MAPS1');
  const steps = await page.evaluate('history.length');
  const dialog = await dialogFrom(page, () => server.getByRole('button', { name: 'Configure' }).click());
  await dialog.getByRole('button', { name: 'Añadir' }).click();
  // The & has to arrive in the map's text as it was typed.
  await dialog.getByLabel('Título').fill('Ventas & metas');
  await dialog.getByLabel('Tipo').selectOption('RANGED');

  await dialog.getByRole('button', { name: 'Editar' }).click();
  const step = dialog.frameLocator('section iframe');
  // One locator does for all steps, as it finds the button of whichever step is shown. Therefore
  // the text of a step is awaited before the click.
  const next = step.locator('#botOK');
  await step.getByText('Select Model', { exact: true }).waitFor();
  await next.click();
  await step.getByText('Select Period', { exact: true }).waitFor();
  await next.click();
  await step.getByText('Region', { exact: true }).click();
  await dialog.screenshot({ path: 'dist/screenshots/map-layers-step.png' });
  await next.click();
  await step.getByText('Units', { exact: true }).click();
  await next.click();
  // The row is there because Units was picked in the last step.
  await dialog.getByRole('row', { name: 'Units' }).getByLabel('Uso').selectOption('Tema');
  await dialog.screenshot({ path: 'dist/screenshots/map-layers-data.png' });
  // This keeps the layer within the dialog; only accepting the dialog hands it to the map.
  await dialog.getByRole('button', { name: 'Guardar' }).click();
  await dialog.screenshot({ path: 'dist/screenshots/map-layers.png' });
  await acceptDialog(dialog);
  await server.getByText('Ventas & metas: España, Comunidades, RANGED').waitFor();
  expect(await page.evaluate('history.length'), 'Back leads out of the dashboard').toBe(steps);
  await journey.screenshot('map-server');
  expect(journey.errors).toEqual([]);
});
