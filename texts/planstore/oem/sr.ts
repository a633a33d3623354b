/**
 * Serbian question about activating a plan, worded for OEM editions.
 */
export default {
  'inventory.ispActivate.tip': 'Želite li da aktivirate ovaj plan?',
}
