import { defineConfig } from 'vite'

export default defineConfig({
  // The finished files are served, and copied, as they are.
  publicDir: 'dist/content',
  // The built client runs in any folder of a server.
  base: './',
  build: { outDir: 'dist/client', chunkSizeWarningLimit: 4096 },
})
