import { spawn } from 'node:child_process'
import { parseArgs } from 'node:util'

// Plays at random for hours. `npm run endure -- --hours 2 --seed 7` repeats the run with seed 7.
const seed = String(Date.now() % 1e6)
const options = { hours: { type: 'string', default: '8' }, seed: { type: 'string', default: seed } } as const
const { values } = parseArgs({ options })
const env = { ...process.env, HOURS: values.hours, SEED: values.seed }
const test = ['node_modules/vitest/vitest.mjs', 'run', '--project', 'unit', 'test/endurance']
const child = spawn(process.execPath, test, { env, stdio: 'inherit' })
child.on('close', (code) => {
  process.exitCode = code ?? 1
})
