/**
 * Italian wording, for OEM editions, of the plan activation question.
 */
export default {
  'inventory.ispActivate.tip': 'Vuoi attivare questo piano?',
}
