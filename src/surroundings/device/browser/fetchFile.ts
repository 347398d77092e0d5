import { DeviceFileError, type FileErrorName } from '../device';
import { contentTypeOf } from './contentTypes';
import type { StoredFile } from './storage';
import { local } from './web';

/**
 * When nothing has come of any file for so long, those on the way are given up. Many are asked for at once, and the
 * browser has the last ones wait for the first: so each by itself may take longer.
 */
const LONGEST_SILENCE_MS = 20_000;

const onTheWay = new Set<AbortController>();
let silence: number | undefined;

/** Rejects with a `DeviceFileError`. */
export async function fetchFile(source: string): Promise<StoredFile> {
  const download = new AbortController();
  onTheWay.add(download);
  try {
    return await receive(source, download.signal);
  } finally {
    onTheWay.delete(download);
    restartSilence();
  }
}

async function receive(source: string, signal: AbortSignal): Promise<StoredFile> {
  restartSilence();
  const answer = await fetch(local(source), { cache: 'no-store', signal }).catch(() => undefined);
  if (!answer?.ok || answer.status === 204) {
    throw new DeviceFileError(
      errorFor(answer?.status),
      answer ? `Status ${answer.status}` : 'No answer',
      source,
      signal.aborted,
    );
  }
  const parts: Uint8Array<ArrayBuffer>[] = [];
  try {
    const reader = answer.body?.getReader();
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
      restartSilence();
      parts.push(part.value);
    }
  } catch {
    throw new DeviceFileError('UNKNOWN', 'The answer was cut off', source, signal.aborted);
  }
  const data = await new Blob(parts).arrayBuffer();
  return { data, type: answer.headers.get('Content-Type') ?? contentTypeOf(source) };
}

/** A server that refuses a file is one that answers. */
function errorFor(status = 500): FileErrorName {
  if (status === 404) return 'NOT_FOUND_ERR';
  return status >= 400 && status < 500 ? 'SECURITY_ERR' : 'UNKNOWN';
}

function restartSilence(): void {
  clearTimeout(silence);
  if (onTheWay.size > 0) silence = setTimeout(() => onTheWay.forEach((each) => void each.abort()), LONGEST_SILENCE_MS);
}
