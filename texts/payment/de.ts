export default {
  service_payment_title: 'Zahlung',
  'button.cancel': 'Abbrechen',
  'button.ok': 'OK',
  'cloudStorageDetail.freeStrategy.alreadyUsed': 'Ein Gratis-Testtarif ist bereits aktiv',
  common_i_know: 'OK',
  'commont.tip.text': 'Hinweis',
  'error.operateFail': 'Vorgang fehlgeschlagen',
  'good.autoRenewInfo':
    'Sie haben bereits ein Abo, das sich automatisch verlängert. Bitte kündigen Sie es, bevor Sie ein neues kaufen.',
  'good.expireGood': 'Kauf fehlgeschlagen, das Angebot ist abgelaufen',
  'good.unclosedOrder': 'Sie haben offene Bestellungen. Bitte kaufen Sie nicht noch einmal.',
  message_message_godetail: 'Details ansehen',
  'response.error.13408': 'Kauf erfolgreich',
  'response.error.13409': 'Zahlungsfehler. Bitte prüfen Sie Ihre Zahlungsdaten und versuchen Sie es erneut.',
  'momopay.uninstall': 'Die MoMo-App ist nicht installiert',
  cluod_install_alipay_tip: 'Alipay ist noch nicht installiert. Bitte installieren Sie es, bevor Sie bestellen.',
  cluod_install_wechat_tip: 'WeChat ist noch nicht installiert. Bitte installieren Sie es, bevor Sie bestellen.',
  guard_automatic_renewal_tip: 'Automatische Zahlung mit WeChat ist nicht verfügbar. Bitte nutzen Sie Alipay',
  'kolvetra.response.error.13408':
    'Sie haben eine offene Bestellung. Bitte warten Sie, bis sie bearbeitet ist, oder stornieren Sie sie, um neu zu bestellen.',
  'kolvetra.button.ok': 'OK',
  'kolvetra.customerInformation.label.name': 'Vor- und Nachname',
  'kolvetra.customerInformation.label.Email': 'E-Mail-Adresse',
  'kolvetra.customerInformation.label.phone': 'Telefonnummer',
  'kolvetra.customerInformation.label.country': 'Land',
  'kolvetra.cloudStorageDetail.renew.cancelTitle': 'Hinweis',
  'kolvetra.button.detail': 'Details ansehen',
  'kolvetra.button.cancel': 'Abbrechen',
  'kolvetra.cloudStorageDetail.giftCard.toast.renewalOn':
    'Für dieses Gerät gibt es bereits einen Tarif mit automatischer Verlängerung. Ein weiterer Kauf ist nicht möglich.',
  'kolvetra.page.title.customerInfo': 'Kundendaten',
  'kolvetra.goods.buy.repeat':
    'Sie haben bereits ein Abo und können deshalb kein neues abschließen. Details können Sie ansehen',
  payment_fail: 'Zahlung fehlgeschlagen',
  service_subscribe_connecting_app_store: 'Verbindung zum App Store wird hergestellt',
  service_subscribe_unfinished_order_popup:
    'Sie haben eine offene Bestellung. Bitte warten Sie, bis sie bearbeitet ist, oder stornieren Sie sie, um neu zu bestellen.',
  service_subscribe_already_in_subscription:
    'Sie haben bereits ein Abo und können deshalb kein neues abschließen. Details können Sie ansehen',
  common_notice: 'Hinweis',
  service_customerinfor_purchase_plan: 'Tarif kaufen',
  'response.error.12101': 'Zu viele Versuche. Bitte versuchen Sie es später erneut.',
}
