/** The list of earlier versions of a dashboard, in a tab of its details. */
import { backupsOf } from '../../designer/backups';
import { pictureOf } from '../../designer/picture';
import { languageOf, translated } from '../../server/language';
import { call, type Finished, html } from '../../server/markup';
import { type PageRequest, pageReply, type Reply } from '../../server/request';

export function backupsPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { locale, texts } = language;
  const time = new Intl.DateTimeFormat(locale, { dateStyle: 'medium', timeStyle: 'medium' });
  const rows = backupsOf(Number(request.form.get('nAuxStage'))).map(
    (backup) => html`
<li>${pictureOf(backup.design)}<time>${time.format(backup.savedAt)}</time>
<button onclick="${call('parent.confirmRestoreDash', backup.id).text}">${texts[51]}</button></li>`,
  );
  const list =
    rows.length > 0 ? html`<ul>${rows}</ul>` : html`<p>${translated('No earlier versions yet', language)}</p>`;
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><title>${texts[51]}</title><link rel="stylesheet" href="css/client.css">
<style>
body { padding: 24px; }
ul { display: grid; grid-template-columns: repeat(auto-fill, minmax(220px, 1fr)); gap: 16px; margin: 0; padding: 0; list-style: none; }
li { display: flex; flex-direction: column; gap: 8px; padding: 12px; border: 1px solid var(--line); border-radius: 10px; }
svg { height: 140px; background: var(--surface); }
p, time { color: var(--text-soft); }
</style></head><body>${list}</body></html>`;
}

/** The list draws them itself; the client only waits until it can ask for that. */
export function thumbnailReply(): Reply {
  return pageReply(call('retrieveDashThumbnail', { error: false }));
}
