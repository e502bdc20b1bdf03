import { afterEach, expect } from 'vitest'
import { takeFaults } from './browser'

afterEach(() => expect(takeFaults(), 'faults of our own').toEqual([]))
