import { mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { MS } from '../src/core/utils/times'

/** Milliseconds. Nobody works that long. */
const TOO_LONG = 10 * MS.minute

/** Does the work while no other process does: each leaves its number in the file. */
export async function alone<T>(lock: string, work: () => Promise<T>): Promise<T> {
  mkdirSync(dirname(lock), { recursive: true })
  while (!take(lock)) await setTimeout(100)
  try {
    return await work()
  } finally {
    rmSync(lock, { force: true })
  }
}

function take(lock: string) {
  try {
    writeFileSync(lock, String(process.pid), { flag: 'wx' })
    return true
  } catch {
    if (!isOwned(lock)) rmSync(lock, { force: true })
    return false
  }
}

function isOwned(lock: string) {
  try {
    if (Date.now() - statSync(lock).mtimeMs > TOO_LONG) return false
    // A process that ended without clearing up does not answer.
    return process.kill(Number(readFileSync(lock, 'utf8')), 0)
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM'
  }
}
