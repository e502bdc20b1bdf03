import { mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { MS } from '../src/core/utils/times'

/** Milliseconds. No work takes that long, so an older lock is ignored. */
const MAX_AGE = 10 * MS.minute
/** Errors while a lock exists. The second one means that Windows is deleting it. */
const TAKEN = ['EEXIST', 'EPERM']

/**
 * Runs the work while no other process does. The lock file contains the id of the process that works. Throws if it cannot
 * be written.
 */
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
  } catch (error) {
    const isTaken = TAKEN.includes((error as NodeJS.ErrnoException).code ?? '')
    // Without room on the disk or in the quota, an empty file is created, which others would take for a lock.
    if (!isTaken || !isInUse(lock)) rmSync(lock, { force: true })
    if (isTaken) return false
    throw error
  }
}

function isInUse(lock: string) {
  try {
    if (Date.now() - statSync(lock).mtimeMs > MAX_AGE) return false
    // Throws if the process has ended without deleting its lock.
    return process.kill(Number(readFileSync(lock, 'utf8')), 0)
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM'
  }
}
