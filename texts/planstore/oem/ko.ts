/**
 * Korean wording of the plan activation question in OEM editions.
 */
export default {
  'inventory.ispActivate.tip': '이 요금제를 활성화하시겠습니까?',
}
