import { availableParallelism, constants, setPriority } from 'node:os'
import { errorText } from '../src/core/log'
import { Backlog } from './Backlog'
import { pieces } from './pieces'

/**
 * A process of its own, which draws what the content build has promised, behind everything else that the machine does.
 * What it is asked for comes first; the rest follows on half of the cores. It ends when all is drawn.
 */
setPriority(constants.priority.PRIORITY_BELOW_NORMAL)
process.on('disconnect', () => process.exit())
const backlog = new Backlog(pieces())
process.on('message', async (file: string) => {
  const error = await backlog.need(file).then(() => '', errorText)
  process.send?.([file, error])
})
await backlog.drawAll(Math.ceil(availableParallelism() / 2))
process.exit()
