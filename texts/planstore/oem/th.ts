export default {
  'inventory.ispActivate.tip': 'คุณต้องการยืนยันแพ็กเกจการเปิดใช้งานหรือไม่?',
}
