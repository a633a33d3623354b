export default {
  'inventory.ispActivate.tip': 'Kas soovite aktiveerimispaketi kinnitada?',
}
