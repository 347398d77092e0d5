/** What the pages in the app's frames find on the shell page: the part of the device that reaches into every page. */
export interface NativeLayer {
  openAppAddress(address: string): void;
  orientation(): number;
  pageStarted(address: string): void;
  pageFinished(address: string): void;
}

/** The shell page. */
export interface NativePage {
  nativeLayer(): NativeLayer;
}
