import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { namespaces } from './tools/namespaces.ts';

const src = fileURLToPath(new URL('src', import.meta.url));

export default defineConfig({
  plugins: [namespaces(src)],
});
