/**
 * English wording, for OEM editions, of the plan activation question.
 */
export default {
  'inventory.ispActivate.tip': 'Do you want to activate this plan?',
}
