import { existsSync, readFileSync } from 'node:fs'
import type { Arrivals } from '../content/tables/arrivals'

const FILE = 'dist/content/res/data/arrivals.json'

/** Where roles appear on each map; empty while the content is not built. */
export const readArrivals = (): Arrivals => (existsSync(FILE) ? JSON.parse(readFileSync(FILE, 'utf8')) : {})
