import type { PanelInfo } from '../ui/panels/PanelManager'

/** What the main screen and the widgets below it have to open by key; each feature window lists its own. */
export const hudPopups: PanelInfo[] = []
