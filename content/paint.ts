import { availableParallelism, setPriority } from 'node:os'
import { errorText } from '../src/core/log'
import { Backlog } from './Backlog'
import { pieces } from './pieces'

/** The priority of a process that leaves the others more time than it takes. */
const LOW_PRIORITY = 5

/**
 * Runs as a separate process, which draws the files that the content build has deferred. Requested files come first;
 * the others follow on half of the cores. It ends when everything is drawn.
 */
setPriority(LOW_PRIORITY)
process.on('disconnect', () => process.exit())
const backlog = new Backlog(pieces())
process.on('message', async (file: string) => {
  const error = await backlog.need(file).then(() => '', errorText)
  process.send?.([file, error])
})
await backlog.drawAll(Math.ceil(availableParallelism() / 2)).catch((error) => console.error(errorText(error)))
process.exit()
