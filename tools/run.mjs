// Runs a script of this folder: `node tools/run.mjs start`. Installs missing packages first, so it works on a fresh
// clone and must not import any itself.
import { spawn, spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
// Old versions of Node.js lack some functions. Importing those by name would fail before the check below.
import os from 'node:os'
import { fileURLToPath } from 'node:url'

process.chdir(fileURLToPath(new URL('..', import.meta.url)))

const oldest = JSON.parse(readFileSync('package.json', 'utf8')).engines.node.replace('>=', '')
if (process.versions.node.localeCompare(oldest, 'en', { numeric: true }) < 0) {
  console.error(`This needs Node.js ${oldest} or newer. Yours is ${process.versions.node}.`)
  process.exit(1)
}

const packages = (file) => {
  try {
    return JSON.parse(readFileSync(file, 'utf8')).packages
  } catch {
    return {}
  }
}
const installed = packages('node_modules/.package-lock.json')
const isThere = ([path, { version, optional, devOptional }]) =>
  !path || (installed[path] ? installed[path].version === version : optional || devOptional)

if (!Object.entries(packages('package-lock.json')).every(isThere)) {
  console.log('Installing packages …')
  const { status } = spawnSync('npm ci --no-audit --no-fund', { shell: true, stdio: 'inherit' })
  if (status) process.exit(status)
}

const [script, ...options] = process.argv.slice(2)
const child = spawn(process.execPath, ['--import', 'tsx', `tools/${script}.ts`, ...options], {
  stdio: 'inherit',
  // Lets images be drawn on all cores.
  env: { UV_THREADPOOL_SIZE: String(os.availableParallelism()), ...process.env },
})
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'])
  process.on(signal, () => {
    // On Windows, the terminal also signals the child itself, and `kill` would end it before it can react.
    if (process.platform !== 'win32') child.kill(signal)
  })
child.on('exit', (code, signal) => process.exit(signal ? 1 : code))
