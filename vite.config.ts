import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { updateManifest } from './scripts/updateManifest.ts';

export default defineConfig({
  base: './',
  publicDir: '.content/public',
  plugins: [updateManifest()],
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
});
