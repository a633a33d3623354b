/**
 * Thai question that asks OEM users whether to activate a plan.
 */
export default {
  'inventory.ispActivate.tip': 'ต้องการเปิดใช้งานแพ็กเกจนี้หรือไม่',
}
