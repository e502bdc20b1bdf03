import { resolve } from 'node:path'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    // Runs many files in one process, which is faster. Clients are disposed of after each test.
    isolate: false,
    // Caches transformed modules by their content. Vitest recognises modules that import a pattern of files, and never
    // caches them, by the text `import.meta.glob(`. Write it exactly like this, without a type argument.
    experimental: { fsModuleCache: true },
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          globalSetup: 'content/build.ts',
          include: ['{src,content,realm,test,tools}/**/*.test.ts'],
          exclude: ['test/browser/**'],
          // Replaces the browser's screen.
          setupFiles: ['src/platform/headless/setup.ts', 'test/setup.ts'],
          // Generous, because busy machines are slow. Tests control the game's clock themselves.
          testTimeout: 60_000,
          hookTimeout: 60_000,
          expect: { poll: { interval: 5, timeout: 50_000 } },
          // The bundled file loads much faster than the package's thousand modules.
          alias: [{ find: /^pixi\.js$/, replacement: resolve('node_modules/pixi.js/dist/pixi.min.mjs') }],
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          globalSetup: 'test/browser/prepare.ts',
          include: ['test/browser/**/*.test.ts'],
          setupFiles: ['test/browser/setup.ts'],
          testTimeout: 300_000,
          hookTimeout: 300_000,
        },
      },
    ],
  },
})
