export default {
  service_payment_title: 'Ödeme',
  'button.cancel': 'İptal',
  'button.ok': 'Tamam',
  'cloudStorageDetail.freeStrategy.alreadyUsed': 'Ücretsiz deneme paketi kullanımda',
  common_i_know: 'Tamam',
  'commont.tip.text': 'Bilgi',
  'error.operateFail': 'İşlem başarısız',
  'good.autoRenewInfo':
    'Zaten otomatik yenilenen bir hizmetiniz var. Yeni bir satın alma yapmadan önce lütfen o aboneliği iptal edin.',
  'good.expireGood': 'Satın alınamadı, bu ürün artık satışta değil',
  'good.unclosedOrder': 'Tamamlanmamış siparişiniz var. Lütfen tekrar satın almayın.',
  message_message_godetail: 'Ayrıntıları Gör',
  'response.error.13408': 'Satın alma başarılı',
  'response.error.13409': 'Ödeme hatası. Lütfen ödeme bilgilerinizi kontrol edip tekrar deneyin.',
  'momopay.uninstall': 'MoMo uygulaması yüklü değil',
  cluod_install_alipay_tip: 'Alipay henüz yüklü değil. Sipariş vermeden önce yüklemeniz gerekir.',
  cluod_install_wechat_tip: 'WeChat henüz yüklü değil. Sipariş vermeden önce yüklemeniz gerekir.',
  guard_automatic_renewal_tip: 'WeChat ile otomatik yenileme kapalı, lütfen Alipay kullanın',
  'kolvetra.response.error.13408':
    'Tamamlanmamış bir siparişiniz var. Lütfen işlenmesini bekleyin veya yeni sipariş için bu siparişi iptal edin.',
  'kolvetra.button.ok': 'Tamam',
  'kolvetra.customerInformation.label.name': 'Ad Soyad',
  'kolvetra.customerInformation.label.Email': 'E-posta Adresi',
  'kolvetra.customerInformation.label.phone': 'Telefon Numarası',
  'kolvetra.customerInformation.label.country': 'Ülke',
  'kolvetra.cloudStorageDetail.renew.cancelTitle': 'Bilgi',
  'kolvetra.button.detail': 'Ayrıntıları Gör',
  'kolvetra.button.cancel': 'İptal',
  'kolvetra.cloudStorageDetail.giftCard.toast.renewalOn':
    'Bu cihaz için zaten otomatik yenilenen bir paket alınmış, yeniden satın alınamaz.',
  'kolvetra.page.title.customerInfo': 'Müşteri Bilgileri',
  'kolvetra.goods.buy.repeat':
    'Zaten bir aboneliğiniz olduğu için yeni bir pakete abone olamazsınız. Ayrıntılara bakabilirsiniz',
  payment_fail: 'Ödeme yapılamadı',
  service_subscribe_connecting_app_store: "App Store'a bağlanılıyor",
  service_subscribe_unfinished_order_popup:
    'Tamamlanmamış bir siparişiniz var. Lütfen işlenmesini bekleyin veya yeni sipariş için bu siparişi iptal edin.',
  service_subscribe_already_in_subscription:
    'Zaten bir aboneliğiniz olduğu için yeni bir pakete abone olamazsınız. Ayrıntılara bakabilirsiniz',
  common_notice: 'Bilgi',
  service_customerinfor_purchase_plan: 'Paketi satın al',
  'response.error.12101': 'Çok fazla deneme yapıldı. Lütfen daha sonra tekrar deneyin.',
}
