import { spawn } from 'node:child_process'
import { buildContent } from '../content/build'

interface Check {
  name: string
  program: string
  options: string[]
}
const bin = (program: string) => `node_modules/.bin/${program}`
const tests = (project: string) => ['run', '--project', project, '--reporter=dot', '--silent=passed-only']
/** Beside each other, then the browser, which wants the cores for itself. */
const stages: Check[][] = [
  [
    { name: 'types', program: bin('tsc'), options: [] },
    { name: 'lint', program: bin('biome'), options: ['check'] },
    { name: 'unit tests', program: bin('vitest'), options: tests('unit') },
  ],
  [{ name: 'browser tests', program: bin('vitest'), options: tests('browser') }],
]

function run({ name, program, options }: Check) {
  return new Promise<{ name: string; passed: boolean }>((done) => {
    const child = spawn(program, options, { shell: process.platform === 'win32' })
    let output = ''
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text))
    child.on('close', (code) => {
      if (output.trim()) console.log(`\n── ${name} ──\n${output.trimEnd()}`)
      done({ name, passed: code === 0 })
    })
  })
}

const results = [{ name: 'content', passed: await buildContent() }]
for (const stage of stages) results.push(...(await Promise.all(stage.map(run))))
const failed = results.filter((result) => !result.passed).map((result) => result.name)
const passed = results.filter((result) => result.passed).map((result) => result.name)
console.log(failed.length ? `\nFAILED: ${failed.join(', ')}` : `\nAll passed: ${passed.join(', ')}`)
process.exitCode = failed.length ? 1 : 0
