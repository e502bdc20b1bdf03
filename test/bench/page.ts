import { measureCrowd } from './crowd'
import { measureEngine } from './engine'
import { measureTour } from './tour'
import { measureWindows } from './windows'

// Called by the script that opened the page.
Object.assign(window, {
  measure: async () => [
    ...(await measureEngine()),
    ...(await measureWindows()),
    ...(await measureCrowd()),
    ...(await measureTour()),
  ],
})
