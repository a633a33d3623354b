/**
 * Danish wording of the plan activation question in OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Vil du aktivere denne plan?',
}
