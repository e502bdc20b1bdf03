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
  const calls = error instanceof Error ? (error.stack ?? '').split('\n').flatMap(readCall) : []
  return [RULE, errorText(error), ...calls, RULE].join('\n')
}

/** "at run (file:1:2)" or "run@file:1:2", as browsers differ; the rest of a stack only repeats the message. */
function readCall(line: string) {
  const [, name, place] = /^\s*at (?:(.*) \()?([^()]*:\d+:\d+)\)?$/.exec(line) ?? /^(.*)@(.*:\d+:\d+)$/.exec(line) ?? []
  return place ? [`${place}  ${name ?? ''}`] : []
}

export function printError(error: unknown) {
  print(getErrorStr(error))
}

const reported = new Set<string>()

/**
 * Reports trouble that came from outside once, however often and with whatever error it comes; `what` says what was being
 * read. A fault of our own comes as its `getErrorStr`, which says where to look.
 */
export function reportOnce(what: string, error: unknown) {
  const line = `${what}: ${errorText(error)}`
  const trouble = error instanceof Error ? what : line
  if (reported.has(trouble)) return
  reported.add(trouble)
  console.warn(line)
}

/** Reports a fault of our own, once, after it was caught so that everything else goes on. */
export function reportFault(where: string, error: unknown) {
  const line = `${where}: ${getErrorStr(error)}`
  if (reported.has(line)) return
  reported.add(line)
  console.error(line)
}

/** Forgets what was reported, for a client that starts anew. */
export function clearReports() {
  reported.clear()
}
