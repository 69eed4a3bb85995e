import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

export default defineConfig({
  base: './',
  publicDir: '.content/public',
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
});
