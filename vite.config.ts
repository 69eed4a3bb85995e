import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { updateManifest } from './scripts/updateManifest.ts';

export default defineConfig({
  base: './',
  publicDir: '.content/public',
  plugins: [updateManifest()],
  // The one large chunk is the Main scene: every feature and Pixi. It arrives behind that scene's loading bar so that
  // screens open synchronously, and pieces of it would all be needed at once. The limit is there to notice its growth.
  build: { chunkSizeWarningLimit: 1000, license: { fileName: 'licenses.md' } },
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
});
