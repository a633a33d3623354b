/**
 * Finnish question about activating a plan, worded for OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Haluatko aktivoida tämän paketin?',
}
