export default {
  'inventory.ispActivate.tip': 'Paketi etkinleştirmek için emin misiniz?',
}
