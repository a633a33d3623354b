/**
 * Bulgarian wording, for OEM editions, of the plan activation question.
 */
export default {
  'inventory.ispActivate.tip': 'Искате ли да активирате този план?',
}
