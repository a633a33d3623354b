/**
 * Vietnamese wording, for OEM editions, of the plan activation question.
 */
export default {
  'inventory.ispActivate.tip': 'Xác nhận kích hoạt gói?',
}
