/**
 * Turkish wording of the plan activation question in OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Bu paketi etkinleştirmek istiyor musunuz?',
}
