export default {
  'inventory.ispActivate.tip': 'هل تريد تأكيد تفعيل حزمة ؟ ',
}
