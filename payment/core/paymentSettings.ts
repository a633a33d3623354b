/** What a deployment brings along for payments. */
export const paymentSettings = {
  /** Word with which the server encrypts App Store offers, where an order brings none of its own. */
  offerWord: 'TALQUEY',
  /** Word that encrypts the buyer's data. */
  customerWord: '',
  /** Where mainland pay pages return to. */
  mainlandReturnUrl: 'https://pay.orvel.example/return',
  /** Folder of the payment pictures on the host of front resources. */
  staticPath: '/webfrontstatic/payment/',
  /** The partner's account at the card provider, for whoever will pay there directly. */
  kolvetra_stripe_account_id: '',
  kolvetra_stripe_merchant_id: '',
  kolvetra_stripe_aipkey_test: '',
  kolvetra_stripe_aipkey_key_live: '',
}
