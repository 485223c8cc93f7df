/** `npm test`: content, type check, lint and all tests at once; ends with one line that counts them. */
import { spawn } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { buildAside } from './buildAside.ts';

const RESULTS = 'build/test-results.json';

interface Outcome {
  passed: number;
  failed: number;
}

function run(program: string, args: string[]): Promise<{ code: number; output: string }> {
  return new Promise((resolve) => {
    const child = spawn(program, args, { env: { ...process.env, FORCE_COLOR: '0' } });
    let output = '';
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

/** A tool that finds nothing counts as one passed check; otherwise its words are shown. */
async function check(name: string, program: string, ...args: string[]): Promise<Outcome> {
  const { code, output } = await run(`node_modules/.bin/${program}`, args);
  console.log(code ? `${output}\n✗ ${name}` : `✓ ${name}`);
  return { passed: code ? 0 : 1, failed: code ? 1 : 0 };
}

async function tests(): Promise<Outcome> {
  rmSync(RESULTS, { force: true });
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${RESULTS}`];
  const { code, output } = await run('node_modules/.bin/vitest', ['run', ...reporters, ...process.argv.slice(2)]);
  console.log(output);
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(RESULTS, 'utf8'));
    // a file that does not load, or an error outside a test, fails the run without a failed test
    return { passed: numPassedTests, failed: code && !numFailedTests ? 1 : numFailedTests };
  } catch {
    return { passed: 0, failed: 1 };
  }
}

await buildAside();
const outcomes = await Promise.all([
  check('types', 'tsc'),
  check('format and lint', 'biome', 'check', '--error-on-warnings', '.'),
  tests(),
]);
const passed = outcomes.reduce((sum, outcome) => sum + outcome.passed, 0);
const failed = outcomes.reduce((sum, outcome) => sum + outcome.failed, 0);
console.log(`${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
