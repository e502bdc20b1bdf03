import { resolve } from 'node:path'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    // One process for many files; a client ends with its test.
    isolate: false,
    // Keeps each transformed module under its content. One that gathers others is always made anew, which Vitest knows by
    // `import.meta.glob(`: write it so, without a type argument.
    experimental: { fsModuleCache: true },
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          globalSetup: 'content/build.ts',
          include: ['{src,content,realm,test,tools}/**/*.test.ts'],
          exclude: ['test/browser/**'],
          // The engine's stand-ins for a screen.
          setupFiles: ['src/platform/headless/setup.ts', 'test/setup.ts'],
          // Tests own their clock; real time only passes on a busy machine.
          testTimeout: 60_000,
          hookTimeout: 60_000,
          // Its one bundled file loads in a fraction of the time that its thousand modules take.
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
