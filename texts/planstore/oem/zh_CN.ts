/**
 * Simplified Chinese question about activating a plan, for OEM editions.
 */
export default {
  'inventory.ispActivate.tip': '确定要激活该套餐吗？',
}
