/**
 * Polish wording of the plan activation question in OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Chcesz aktywować ten plan?',
}
