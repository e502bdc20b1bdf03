import { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { MS } from '../src/core/utils/times'
import { whenFree } from './whenFree'

/** Milliseconds. No work takes that long, so an older lock is ignored. */
const MAX_AGE = 10 * MS.minute
/** Errors while a lock exists. The second one means that Windows is deleting it. */
const TAKEN = ['EEXIST', 'EPERM']
/** Finds when a process was started: the 20th value behind its name. */
const START_TIME = /.*\) (?:\S+ ){19}(\S+)/

/**
 * Runs the work while no other process does. The lock file describes the process that works. Throws if it cannot be
 * written.
 */
export async function alone<T>(lock: string, work: () => Promise<T>): Promise<T> {
  mkdirSync(dirname(lock), { recursive: true })
  while (!take(lock)) await setTimeout(100)
  try {
    return await work()
  } finally {
    whenFree(() => rmSync(lock, { force: true }))
  }
}

function take(lock: string) {
  try {
    writeFileSync(lock, describe(process.pid), { flag: 'wx' })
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
    const owner = readFileSync(lock, 'utf8')
    const [pid] = owner.split(' ')
    // Throws if the process has ended without deleting its lock.
    process.kill(Number(pid), 0)
    // New locks are empty for a moment.
    return !owner || owner === describe(Number(pid))
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM'
  }
}

/**
 * Returns the id of a process and, on Linux, the time of its start. In a restarted container, other processes have the
 * ids of the last ones.
 */
function describe(pid: number) {
  const file = `/proc/${pid}/stat`
  const [, start = ''] = (existsSync(file) && START_TIME.exec(readFileSync(file, 'utf8'))) || []
  return `${pid} ${start}`
}
