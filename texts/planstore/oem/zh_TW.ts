export default {
  'inventory.ispActivate.tip': '是否要确认激活套餐？',
}
