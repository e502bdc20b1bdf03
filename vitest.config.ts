import { resolve } from 'node:path'
import { loadConfigFromFile } from 'vite'
import { defineConfig, mergeConfig } from 'vitest/config'

const page = await loadConfigFromFile({ command: 'serve', mode: 'test' }, 'vite.config.ts')

/** Tests run on the page's configuration, with the engine's stand-ins for a screen. */
export default mergeConfig(
  page?.config ?? {},
  defineConfig({
    test: {
      setupFiles: ['src/platform/headless/setup.ts'],
      // Its one bundled file loads in a fraction of the time that its thousand modules take.
      alias: [{ find: /^pixi\.js$/, replacement: resolve('node_modules/pixi.js/dist/pixi.min.mjs') }],
    },
  }),
)
