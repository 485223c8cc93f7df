/**
 * Runs a command of package.json on any machine that has Node: installs the packages when they are missing or outdated,
 * and Chromium for what needs it. Plain JavaScript, since nothing is installed yet when it starts.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const [command, ...args] = process.argv.slice(2);

installPackages();
if (['test', 'bench', 'pictures', 'film', 'finger'].includes(command)) await installChromium();
const { status } = run('node', ['--import', 'tsx', `tools/${command}.ts`, ...args]);
process.exit(status ?? 1);

function run(program, programArgs) {
  const env = { UV_THREADPOOL_SIZE: `${availableParallelism()}`, ...process.env };
  return spawnSync(program, programArgs, { cwd: root, stdio: 'inherit', env });
}

function installPackages() {
  const installed = `${root}node_modules/.installed`;
  const wanted = createHash('sha256')
    .update(readFileSync(`${root}package-lock.json`))
    .digest('hex');
  if (existsSync(installed) && readFileSync(installed, 'utf8') === wanted) return;
  console.log('Installing packages …');
  // what is there already stays
  const way = existsSync(installed) ? 'install' : 'ci';
  if (run('npm', [way, '--no-audit', '--no-fund']).status) process.exit(1);
  writeFileSync(installed, wanted);
}

/** Debian's Chromium without windows, and a font with Chinese characters, when we may install them. */
async function installChromium() {
  const find = `import { findChromium } from './tools/chromium.ts'; process.stdout.write(findChromium() ?? '')`;
  const found = execFileSync('node', ['--import', 'tsx', '--input-type=module', '-e', find], {
    cwd: root,
    encoding: 'utf8',
  });
  if (process.env.BROWSER || found.endsWith('headless-shell')) return;
  const mayInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (mayInstall) {
    console.log('Installing Chromium …');
    const soon = ['-o', 'Acquire::Retries=0', '-o', 'Acquire::http::Timeout=10'];
    run('apt-get', [...soon, 'update', '-qq']);
    if (!run('apt-get', [...soon, 'install', '-y', '-qq', 'chromium-headless-shell', 'fonts-noto-cjk']).status) return;
  }
  if (found) return; // the whole browser takes about twice the time
  console.error(
    'The tests need Chromium and a Chinese font: install "chromium-headless-shell" and "fonts-noto-cjk", or name a browser in BROWSER.',
  );
  process.exit(1);
}
