import type { ScrollContainer } from './ScrollContainer'

/** Brings the selected row of a list into view. The rows near either end show that end. */
export function scrollToRow(
  list: ScrollContainer,
  /** From 1. */
  place: number,
  count: number,
) {
  const percent = count > 0 ? Math.floor((100 * place) / count) : 0
  list.scrollToPercent(percent <= 20 ? 0 : percent >= 80 ? 100 : percent)
}
