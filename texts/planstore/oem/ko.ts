export default {
  'inventory.ispActivate.tip': '활성화 계획을 확인하시겠습니까?',
}
