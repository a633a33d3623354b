/**
 * Traditional Chinese question about activating a plan, for OEM editions.
 */
export default {
  'inventory.ispActivate.tip': '是否要啟用此方案？',
}
