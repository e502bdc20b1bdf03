import { PartnerNeidanPanel } from '../growth/PartnerNeidanPanel'

/** The pills of the spirit sword, which are the same as the partner's. */
export class SpiritSordNeidanPanel extends PartnerNeidanPanel {}
