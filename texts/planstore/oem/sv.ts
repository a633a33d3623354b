/**
 * Swedish wording, for OEM editions, of the plan activation question.
 */
export default {
  'inventory.ispActivate.tip': 'Vill du aktivera planen?',
}
