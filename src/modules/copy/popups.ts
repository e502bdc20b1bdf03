import type { PanelInfo } from '../../ui/panels/PanelManager'

export const copyPopups: PanelInfo[] = []
