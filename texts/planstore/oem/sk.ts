/**
 * Slovak wording of the plan activation question in OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Chcete tento plán aktivovať?',
}
