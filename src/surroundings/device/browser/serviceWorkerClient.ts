/** A frame's page could not be loaded from its server. */
export interface PageFailure {
  address: string;
  description: string;
}

/** Resolves once the frames are served by the service worker. */
export async function startServiceWorker(pageFailed: (failure: PageFailure) => void): Promise<void> {
  const workers = navigator.serviceWorker;
  workers.addEventListener('message', ({ data }: MessageEvent<PageFailure>) => pageFailed(data));
  await workers.register('/serviceWorker.js');
  if (workers.controller) return;
  const controlled = new Promise((resolve) => workers.addEventListener('controllerchange', resolve, { once: true }));
  // A page reloaded past the cache belongs to no worker until the worker claims it.
  const { active } = await workers.ready;
  active?.postMessage('claim');
  await controlled;
}
