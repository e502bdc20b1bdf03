import { gameData } from './app'
import { format } from './formatText'

/** Writes to the debug log. */
export function print(...parts: unknown[]) {
  console.info(...parts)
}

/** Returns the condition and never throws. Windows builds, which developers use, log a false one with its stack. */
export function assert<T>(condition: T, message = 'error.', ...values: (string | number)[]): T {
  if (!condition && gameData.gameConfig.isWin) print(`Error: ${format(message, values)}`, new Error().stack)
  return condition
}

export function errorText(error: unknown) {
  return error instanceof Error ? error.message : String(error)
}

const RULE = '-'.repeat(45)

/** The message and the stack, with one call per line: position, then function name. */
export function getErrorStr(error: unknown) {
  return [RULE, errorText(error), ...callsOf(error), RULE].join('\n')
}
function callsOf(error: unknown) {
  return error instanceof Error ? (error.stack ?? '').split('\n').flatMap(readCall) : []
}

/** Browsers write "at run (file:1:2)" or "run@file:1:2". All other lines only repeat the message. */
function readCall(line: string) {
  const [, name, place] = /^\s*at (?:(.*?) \()?(.*:\d+:\d+)\)?$/.exec(line) ?? /^(.*)@(.*:\d+:\d+)$/.exec(line) ?? []
  return place ? [`${place}  ${name ?? ''}`] : []
}

export function printError(error: unknown) {
  print(getErrorStr(error))
}

/** Limits the memory, because there can be any number of missing files. */
const MAX_REMEMBERED = 1000
const reported = new Set<string>()

/** Returns false if the trouble was recorded before. */
function recordTrouble(trouble: string) {
  if (reported.has(trouble)) return false
  if (reported.size === MAX_REMEMBERED) reported.clear()
  reported.add(trouble)
  return true
}

/** Warns about a problem outside our code, such as damaged data, once per `what`. */
export function reportOnce(what: string, error: unknown) {
  if (recordTrouble(what)) console.warn(`${what}: ${errorText(error)}`)
}

/** Logs a caught error in our own code, once per place in the code. */
export function reportFault(where: string, error: unknown) {
  if (recordTrouble([where, ...callsOf(error)].join('\n'))) console.error(`${where}: ${getErrorStr(error)}`)
}

/** Forgets all earlier reports, for tests that start a new client. */
export function clearReports() {
  reported.clear()
}
