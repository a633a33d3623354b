/**
 * Lithuanian question about activating a plan, worded for OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Ar norite suaktyvinti šį planą?',
}
