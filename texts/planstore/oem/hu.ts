/**
 * Hungarian wording of the plan activation question in OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Aktiválja ezt a csomagot?',
}
