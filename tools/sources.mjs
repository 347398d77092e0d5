import { readdirSync, readFileSync } from 'node:fs';

/** Tests and what only they use. */
const FOR_TESTS = /\.test\.ts$|\/test[A-Z][^/]*$/;

/** All modules of the client but those, by their path. */
export function readSources() {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).map(
    (file) => `src/${file.replaceAll('\\', '/')}`,
  );
  const modules = files.filter((file) => file.endsWith('.ts') && !FOR_TESTS.test(file));
  return new Map(modules.map((file) => [file, readFileSync(file, 'utf8')]));
}
