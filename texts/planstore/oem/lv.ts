/**
 * Latvian wording, for OEM editions, of the plan activation question.
 */
export default {
  'inventory.ispActivate.tip': 'Vai vēlaties aktivizēt šo plānu?',
}
