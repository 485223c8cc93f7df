/** `npm run build`: the page for players, as static files in dist/. */
import { build } from 'vite';

await build();
