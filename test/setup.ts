import { setTripwires } from './tripwires'

setTripwires()
