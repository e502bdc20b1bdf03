import { gameData } from './app'
import { format } from './formatText'

/** The debug log; nothing reads it. */
export function print(...parts: unknown[]) {
  console.info(...parts)
}

/** Gives the condition back; the caller goes on in any case. Where developers play, a broken one is told with its place. */
export function assert<T>(condition: T, message = 'error.', ...values: (string | number)[]): T {
  if (!condition && gameData.gameConfig.isWin) print(`Error: ${format(message, values)}`, new Error().stack)
  return condition
}

export function errorText(error: unknown) {
  return error instanceof Error ? error.message : String(error)
}

const RULE = '-'.repeat(45)

/** The message and where it happened, one call a line: its place, then its function. */
export function getErrorStr(error: unknown) {
  return [RULE, errorText(error), ...callsOf(error), RULE].join('\n')
}
function callsOf(error: unknown) {
  return error instanceof Error ? (error.stack ?? '').split('\n').flatMap(readCall) : []
}

/** "at run (file:1:2)" or "run@file:1:2", as browsers differ; the rest of a stack only repeats the message. */
function readCall(line: string) {
  const [, name, place] = /^\s*at (?:(.*) \()?([^()]*:\d+:\d+)\)?$/.exec(line) ?? /^(.*)@(.*:\d+:\d+)$/.exec(line) ?? []
  return place ? [`${place}  ${name ?? ''}`] : []
}

export function printError(error: unknown) {
  print(getErrorStr(error))
}

/** Files that are missing may have any name, so that there is no end of them. */
const MOST_REMEMBERED = 1000
const reported = new Set<string>()

function isNew(trouble: string) {
  if (reported.has(trouble)) return false
  if (reported.size === MOST_REMEMBERED) reported.clear()
  reported.add(trouble)
  return true
}

/** Reports trouble that came from outside once, with whatever ids or errors it comes again; `what` is the kind of trouble. */
export function reportOnce(what: string, error: unknown) {
  if (isNew(what)) console.warn(`${what}: ${errorText(error)}`)
}

/** Reports a fault of our own, once for each place, after it was caught so that everything else goes on. */
export function reportFault(where: string, error: unknown) {
  if (isNew([where, ...callsOf(error)].join('\n'))) console.error(`${where}: ${getErrorStr(error)}`)
}

/** Forgets what was reported, for a client that starts anew. */
export function clearReports() {
  reported.clear()
}
