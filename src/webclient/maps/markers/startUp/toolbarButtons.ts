/** The buttons over the map: what they do, their pictures and titles. */
import { page } from '../../../../page';
import '../../../common/texts/table';
import '../settings/frameSettings';
import '../settings/sharedValues/map';

type Button = readonly [command: string, picture: string, title: string];

/** Those for geofences and for what lies near a place. */
export function addToolbarButtons(): void {
  const { ML } = page;
  if (page.bCercasEnabled && page.bDrawTool !== undefined) {
    if (page.bDrawTool)
      addButtons([
        ['delete', 'delete-tb.gif', ML[193]],
        ['color', 'colors.gif', ML[259]],
        ['save', 'save.png', ML[90]],
      ]);
    addButtons([
      ['filterPolygon', 'seeas.gif', ML[1061]],
      ['drawRoute', 'select.gif', 'Test Draw Route'],
    ]);
  }
  if (page.bRadioEnabled) addButtons([['radioInfluencia', 'radio_influencia24.png', ML.RadioInfluencia]]);
}

/** Those that look for a place, and zoom to what is near it. */
export function addLocationButtons(): void {
  addButtons([
    ['autoLocate', 'gps.png', 'Auto locate'],
    ...[1, 3, 5, 10].map((size): Button => [`bubbleZoom_${size}K`, 'bubbleZoom_1K.gif', `Bubble zoom ${size}K`]),
  ]);
}

function addButtons(buttons: readonly Button[]): void {
  for (const [command, picture, title] of buttons) {
    page.buttonsCmds.push(command);
    page.buttonsImgs.push(picture);
    page.buttonsTitles.push(title);
  }
}
