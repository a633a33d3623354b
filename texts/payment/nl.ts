export default {
  service_payment_title: 'Betaling',
  'button.cancel': 'Annuleren',
  'button.ok': 'OK',
  'cloudStorageDetail.freeStrategy.alreadyUsed': 'Er is al een gratis proefplan actief',
  common_i_know: 'OK',
  'commont.tip.text': 'Let op',
  'error.operateFail': 'Mislukt',
  'good.autoRenewInfo':
    'U hebt al een abonnement met automatische verlenging. Zeg dat eerst op voordat u een ander abonnement koopt.',
  'good.expireGood': 'Aankoop mislukt, dit aanbod is verlopen',
  'good.unclosedOrder': 'U hebt nog openstaande bestellingen. Koop niet opnieuw.',
  message_message_godetail: 'Details bekijken',
  'response.error.13408': 'Aankoop gelukt',
  'response.error.13409': 'Betaalfout. Controleer uw betaalgegevens en probeer het opnieuw.',
  'momopay.uninstall': 'De MoMo-app is niet geïnstalleerd',
  cluod_install_alipay_tip: 'Alipay is nog niet geïnstalleerd. Installeer het voordat u bestelt.',
  cluod_install_wechat_tip: 'WeChat is nog niet geïnstalleerd. Installeer het voordat u bestelt.',
  guard_automatic_renewal_tip: 'Automatische verlenging via WeChat is niet mogelijk. Gebruik Alipay',
  'kolvetra.response.error.13408':
    'U hebt een openstaande bestelling. Wacht tot die is verwerkt of annuleer die om opnieuw te bestellen.',
  'kolvetra.button.ok': 'OK',
  'kolvetra.customerInformation.label.name': 'Volledige naam',
  'kolvetra.customerInformation.label.Email': 'E-mailadres',
  'kolvetra.customerInformation.label.phone': 'Telefoonnummer',
  'kolvetra.customerInformation.label.country': 'Land',
  'kolvetra.cloudStorageDetail.renew.cancelTitle': 'Let op',
  'kolvetra.button.detail': 'Details bekijken',
  'kolvetra.button.cancel': 'Annuleren',
  'kolvetra.cloudStorageDetail.giftCard.toast.renewalOn':
    'Dit apparaat heeft al een plan met automatische verlenging. U kunt er geen tweede voor kopen.',
  'kolvetra.page.title.customerInfo': 'Klantgegevens',
  'kolvetra.goods.buy.repeat':
    'U hebt al een abonnement en kunt daarom geen nieuw plan nemen. U kunt de details bekijken',
  payment_fail: 'Betaling mislukt',
  service_subscribe_connecting_app_store: 'Verbinding maken met de App Store',
  service_subscribe_unfinished_order_popup:
    'U hebt een openstaande bestelling. Wacht tot die is verwerkt of annuleer die om opnieuw te bestellen.',
  service_subscribe_already_in_subscription:
    'U hebt al een abonnement en kunt daarom geen nieuw plan nemen. U kunt de details bekijken',
  common_notice: 'Let op',
  service_customerinfor_purchase_plan: 'Plan kopen',
  'response.error.12101': 'Te veel pogingen. Probeer het later opnieuw.',
}
