import { spawn } from 'node:child_process'
import { buildContent } from '../content/build'

interface Check {
  name: string
  /** The path in `node_modules`. Node.js runs it without a shell, because Windows has a different one. */
  script: string
  options: string[]
}
const tests = (project: string) => ['run', '--project', project, '--silent=passed-only']
/** Whether the browser that comes with the tests runs here. */
const hasBrowser = process.platform === 'linux' && process.arch === 'x64'
/** The browser tests run last, because they need all cores. */
const stages: Check[][] = [
  [
    { name: 'types', script: 'typescript/bin/tsc', options: [] },
    { name: 'lint', script: '@biomejs/biome/bin/biome', options: ['check'] },
    { name: 'unit tests', script: 'vitest/vitest.mjs', options: tests('unit') },
  ],
  hasBrowser ? [{ name: 'browser tests', script: 'vitest/vitest.mjs', options: tests('browser') }] : [],
]

interface Result {
  name: string
  isFine: boolean
  /** The number of tests. 0 for other checks. */
  passed: number
  failed: number
}

/** Reads a number from the summary of the test runner. */
function count(output: string, outcome: string) {
  const line = /^\s*Tests .*$/m.exec(output)?.[0] ?? ''
  return Number(new RegExp(`(\\d+) ${outcome}`).exec(line)?.[1] ?? 0)
}

function run({ name, script, options }: Check) {
  return new Promise<Result>((done) => {
    const env = { ...process.env, NO_COLOR: '1' }
    const child = spawn(process.execPath, [`node_modules/${script}`, ...options], { env })
    let output = ''
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text))
    child.on('close', (code) => {
      if (output.trim()) console.log(`\n── ${name} ──\n${output.trimEnd()}`)
      done({ name, isFine: code === 0, passed: count(output, 'passed'), failed: count(output, 'failed') })
    })
  })
}

const results: Result[] = [{ name: 'content', isFine: await buildContent(), passed: 0, failed: 0 }]
for (const stage of stages) results.push(...(await Promise.all(stage.map(run))))
const broken = results.filter(({ isFine }) => !isFine).map(({ name }) => name)
const sum = (outcome: 'passed' | 'failed') => results.reduce((total, result) => total + result[outcome], 0)
if (!hasBrowser) console.log('\nThe browser tests were left out, because they need Linux on x64')
console.log(broken.length ? `\nFAILED: ${broken.join(', ')}` : '\nAll checks have passed')
console.log(`${sum('passed')} passed, ${sum('failed')} failed`)
process.exitCode = broken.length ? 1 : 0
