/**
 * Portuguese question about activating a plan, worded for OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Quer ativar este plano?',
}
