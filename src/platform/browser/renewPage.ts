import { findNewestList, runningList } from './pageList'

/** Reloads the page if the host has a newer one. Browsers may show their own copy for days without asking the host. */
export async function renewPage() {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  const isFromHost = visit && visit.transferSize > 0
  if (isFromHost || (await findNewestList()) === runningList()) return
  location.reload()
  await new Promise(() => {})
}
