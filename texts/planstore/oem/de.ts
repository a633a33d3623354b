/**
 * German question about activating a plan, worded for OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Möchten Sie diesen Tarif aktivieren?',
}
