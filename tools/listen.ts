import { once } from 'node:events'
import { type AddressInfo, createServer, type Server } from 'node:net'
import { LAST_PORT } from './startOptions'

/**
 * Accepts connections from this machine only, and resolves to the port. If the wanted one is taken, the next free one is
 * used. 0 = any free port.
 */
export async function listen(server: Server, wanted: number): Promise<number> {
  try {
    if (wanted) await checkAllAddresses(wanted)
    await once(server.listen(wanted, 'localhost'), 'listening')
    return (server.address() as AddressInfo).port
  } catch (error) {
    if (wanted === LAST_PORT || !isTaken(error as NodeJS.ErrnoException)) throw error
    return listen(server, wanted + 1)
  }
}

/** Throws if another program uses the port on all addresses. Its own pages would no longer open on this machine. */
async function checkAllAddresses(port: number) {
  const server = createServer()
  await once(server.listen(port), 'listening')
  await once(server.close(), 'close')
}

/**
 * On Windows, access is denied to ports that the system has reserved. On other systems, it is denied to all low ports for
 * most users, so trying the next one would not help.
 */
const isTaken = ({ code }: NodeJS.ErrnoException) =>
  code === 'EADDRINUSE' || (code === 'EACCES' && process.platform === 'win32')
