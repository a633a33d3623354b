export default {
  'inventory.ispActivate.tip': 'Ви впевнені, що активуєте пакунок?',
}
