export default {
  'inventory.ispActivate.tip': 'Norite patvirtinti aktyvavimo paketą?',
}
