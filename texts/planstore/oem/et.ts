/**
 * Estonian wording of the plan activation question in OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Kas soovite selle paketi aktiveerida?',
}
