import { PartnerNeidanPanel } from '../growth/PartnerNeidanPanel'

/** The spirit sword takes the partner's pills. */
export class SpiritSordNeidanPanel extends PartnerNeidanPanel {}
