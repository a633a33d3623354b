/**
 * Czech question that asks OEM users whether to activate a plan.
 */
export default {
  'inventory.ispActivate.tip': 'Chcete tento tarif aktivovat?',
}
