/**
 * French wording, for OEM editions, of the plan activation question.
 */
export default {
  'inventory.ispActivate.tip': 'Voulez-vous activer ce forfait ?',
}
