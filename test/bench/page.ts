import { measureEngine } from './engine'
import { measureWindows } from './windows'

// Called by whoever opened the page.
Object.assign(window, { measure: async () => [...(await measureEngine()), ...(await measureWindows())] })
