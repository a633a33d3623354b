/**
 * Arabic question about activating a plan, as OEM editions word it.
 */
export default {
  'inventory.ispActivate.tip': 'هل تريد تفعيل هذه الباقة؟',
}
