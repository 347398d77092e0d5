import { type Finished, html, script } from '../server/markup';
import type { PageRequest } from '../server/request';

/** Nothing is cached here. The page that asked has said what people are to be told. */
export function deletedCachePage({ form }: PageRequest): Finished {
  return html`<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>Cache</title></head><body><script>
${script`parent.alert(${form.get('sEnd') ?? ''});`}
</script></body></html>`;
}
