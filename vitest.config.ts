import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findChromium } from './tools/chromium.mjs';

// Nearly all of the client lives on real layout, frames and events, so its tests run in a real browser.
// The sample server's tests and the journeys run in Node; journeys drive a browser of their own.
const d3 = ['array', 'cloud', 'color', 'drag', 'force', 'hierarchy', 'interpolate', 'scale', 'selection', 'shape'];
const libraries = [
  ...d3.map((name) => `d3-${name}`),
  'd3-transition',
  '@upsetjs/venn.js',
  'dompurify',
  'echarts',
  'leaflet',
  'swiper',
  'swiper/modules',
  'topojson-client',
];

export default defineConfig({
  test: {
    projects: [
      {
        // The browser keeps modules, so that only its first files wait for them. `vi.mock` would come too late for those
        // it has, or have to ask for all anew each time: tests spy on what a module does instead.
        server: { headers: { 'Cache-Control': 'max-age=3600' } },
        optimizeDeps: { include: libraries }, // found only on the way, they would reload the tests
        test: {
          name: 'unit',
          include: ['src/**/*.test.ts'],
          setupFiles: ['src/webclient/common/texts/BE.ts', 'src/surroundings/pageAroundTests.ts'], // as on an English page
          benchmark: { include: ['src/**/*.bench.ts'] },
          testTimeout: 60_000, // a busy machine is no fault
          hookTimeout: 60_000,
          expect: { poll: { timeout: 30_000 } },
          browser: {
            enabled: true,
            headless: true,
            connectTimeout: 300_000,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath: findChromium() ?? 'chromium' } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
      { test: { name: 'sample', include: ['sample/**/*.test.ts', 'tools/**/*.test.ts'] } },
      {
        test: {
          name: 'journeys',
          include: ['journeys/**/*.test.ts'],
          sequence: { groupOrder: 1 }, // after the others: each starts a browser, and all at once would starve one another
          testTimeout: 600_000, // each step has its own limit, in journeys/browser.ts
          hookTimeout: 120_000,
          expect: { poll: { timeout: 90_000 } },
        },
      },
    ],
  },
});
