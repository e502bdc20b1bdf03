import type { ScrollContainer } from './ScrollContainer'

/** Scrolls a list to its selected row. For rows near either end, scrolls to that end. */
export function scrollToRow(
  list: ScrollContainer,
  /** Counted from 1. */
  place: number,
  count: number,
) {
  const percent = count > 0 ? Math.floor((100 * place) / count) : 0
  list.scrollToPercent(percent <= 20 ? 0 : percent >= 80 ? 100 : percent)
}
