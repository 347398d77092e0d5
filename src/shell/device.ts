import { BrowserDevice } from '../surroundings/device/browser/browserDevice';
import type { Device } from '../surroundings/device/device';

/** The device that the app runs on. */
export const device: Device = new BrowserDevice();
