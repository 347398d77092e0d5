import { page } from '../../../page';
import { attempt } from '../../common/attempt';
import './map';

/** A page that gives a map a font of its own may leave out what its markers go by. */
export function validateMapfontD3(mapId: string): void {
  attempt({
    validateMapfontD3: () => {
      const font = page.oXylarMaps?.[mapId]?.fontD3;
      if (!font) return;
      font.bShowZeros ??= '1';
      font.iZoom ??= 0;
    },
  });
}
