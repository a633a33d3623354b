/**
 * Indonesian question about activating a plan, worded for OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Ingin mengaktifkan paket ini?',
}
