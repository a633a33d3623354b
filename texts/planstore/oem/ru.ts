export default {
  'inventory.ispActivate.tip': 'Нужно ли подтверждать активацию плана?',
}
