/** Payment settings of a deployment. */
export const paymentSettings = {
  /** Secret with which the server encrypts App Store offers, unless the order brings its own. */
  offerSecret: 'TALQUEY',
  /** Secret for encrypting the buyer's data. */
  customerSecret: '',
  /** Default URL that mainland payment pages return to. */
  mainlandReturnUrl: 'https://pay.orvel.example/return',
  /** Folder of the payment images on the server for static resources. */
  staticPath: '/webfrontstatic/payment/',
  /** The partner's Stripe account and its keys. Not used yet. */
  kolvetra_stripe_account_id: '',
  kolvetra_stripe_merchant_id: '',
  kolvetra_stripe_aipkey_test: '',
  kolvetra_stripe_aipkey_key_live: '',
}
