import { existsSync, readFileSync } from 'node:fs'
import type { Arrivals } from '../content/tables/arrivals'

const FILE = 'dist/content/res/data/arrivals.json'

/** Reads where roles appear on each map. Returns {} if the content is not built. */
export const readArrivals = (): Arrivals => (existsSync(FILE) ? JSON.parse(readFileSync(FILE, 'utf8')) : {})
