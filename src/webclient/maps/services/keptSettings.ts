import { attempt } from '../../common/attempt';
import { readablePage } from '../../common/windows/otherPages';

/** A page inside the dashboard puts back how its maps looked. Each is a JSON text. */
export function restoreMapCurrentConfig(settings?: string | readonly string[] | null): void {
  if (!settings?.length) return;
  attempt({
    restoreMapCurrentConfig: () => {
      const document = readablePage(parent)?.document;
      const field = document?.querySelector<HTMLInputElement>('#mapCurrentConfig, [name="mapCurrentConfig"]');
      if (field) field.value = [settings].flat().join('_MapConfigItem_');
    },
  });
}
