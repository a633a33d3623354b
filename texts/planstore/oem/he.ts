export default {
  'inventory.ispActivate.tip': 'רוצים לאשר את חבילת ההפעלה?',
}
