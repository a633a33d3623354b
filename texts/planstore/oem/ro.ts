/**
 * Romanian wording, for OEM editions, of the plan activation question.
 */
export default {
  'inventory.ispActivate.tip': 'Doriți să activați acest plan?',
}
