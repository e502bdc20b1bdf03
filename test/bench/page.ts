import { measureEngine } from './engine'
import { measureWindows } from './windows'

// The page's opener waits for the figures.
Object.assign(window, { figures: (async () => [...(await measureEngine()), ...(await measureWindows())])() })
