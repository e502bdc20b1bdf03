import { availableParallelism, setPriority } from 'node:os'
import { errorText } from '../src/core/log'
import { Backlog } from './Backlog'
import { pieces } from './pieces'

/** The priority of a process that leaves others more time than it takes. */
const MODEST = 5

/**
 * A process of its own, which draws what the content build has promised. What it is asked for comes first; the rest
 * follows on half of the cores. It ends when all is drawn.
 */
setPriority(MODEST)
process.on('disconnect', () => process.exit())
const backlog = new Backlog(pieces())
process.on('message', async (file: string) => {
  const error = await backlog.need(file).then(() => '', errorText)
  process.send?.([file, error])
})
await backlog.drawAll(Math.ceil(availableParallelism() / 2)).catch((error) => console.error(errorText(error)))
process.exit()
