/*
 * Starts the web client's server first, because the phone app's host needs its address, then
 * prints where both answer. A bad port setting or a failed start ends in a message through stop.
 */
import { stop } from '../tools/stop.mjs';
import { startAppHost } from './appHost';
import { startSampleServer } from './server/server';

/** The port that a setting names, else the usual one. */
function portFrom(setting: string, usual: number): number {
  const text = process.env[setting];
  if (!text) return usual;
  const port = Number(text);
  // "80a" becomes NaN and fails here, as does 0.
  if (!Number.isInteger(port) || port < 1 || port > 65535)
    stop(`${setting} is "${text}": set it to a port, 1 to 65535.`);
  return port;
}

/** Starts one of the servers, or ends with a line that says what to do. */
async function started<Server>(start: (port: number) => Promise<Server>, setting: string, usual: number) {
  const port = portFrom(setting, usual);
  return start(port).catch((error: NodeJS.ErrnoException) => {
    const reason = error.code === 'EADDRINUSE' ? 'is in use' : `can't be opened (${error.message})`;
    // With the usual port taken, this suggests PORT=8180.
    return stop(`Port ${port} ${reason}. Choose another: ${setting}=${port + 100} npm start`);
  });
}

/**
 * Any text in BRIEF counts, even "0".
 */
const client = await started((port) => startSampleServer({ port, isBrief: Boolean(process.env.BRIEF) }), 'PORT', 8080);
/**
 * Read once more for the printed line.
 */
const appPort = portFrom('APP_PORT', 8081);
await started((port) => startAppHost({ port, servers: [client.address] }), 'APP_PORT', 8081);
console.log(`Web client: ${client.address}/
Phone app:  http://127.0.0.1:${appPort}/ (sign in as "demo" with the password "demo")
End with Ctrl+C.`);
