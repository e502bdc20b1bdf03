/** The debug log; nothing reads it. */
export function print(...parts: unknown[]) {
  console.info(...parts)
}

export function errorText(error: unknown) {
  return error instanceof Error ? error.message : String(error)
}

const reported = new Set<string>()

/** Reports trouble that came from outside once, however often it comes; `what` says what was being read. */
export function reportOnce(what: string, error: unknown) {
  const line = `${what}: ${errorText(error)}`
  if (reported.has(line)) return
  reported.add(line)
  console.warn(line)
}

/** Forgets what was reported, for a client that starts anew. */
export function clearReports() {
  reported.clear()
}
