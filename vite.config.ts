import { defineConfig } from 'vitest/config'

export default defineConfig({
  // The finished files are served, and copied, as they are.
  publicDir: 'dist/content',
  // The built client runs in any folder of a server.
  base: './',
  build: { outDir: 'dist/client', chunkSizeWarningLimit: 4096 },
  test: {
    // One process for many files; each test disposes of its client.
    isolate: false,
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          globalSetup: 'content/build.ts',
          include: ['{src,content,realm,test,tools}/**/*.test.ts'],
          exclude: ['test/browser/**'],
        },
      },
      { extends: true, test: { name: 'browser', include: ['test/browser/**/*.test.ts'], testTimeout: 60_000 } },
    ],
  },
})
