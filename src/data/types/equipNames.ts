/** The names of the six pieces of equipment of mounts and partners, in the order of their categories. */
export const horseEquipName: readonly string[] = ['兽爪', '兽牙', '兽甲', '兽盔', '兽鞍', '兽蹄']
export const partnerEquipName: readonly string[] = ['抹额', '丽带', '璎珞', '丝绦', '护符', '灵锁']
