export default {
  service_payment_title: 'Pembayaran',
  'button.cancel': 'Batal',
  'button.ok': 'Oke',
  'cloudStorageDetail.freeStrategy.alreadyUsed': 'Paket uji coba gratis sedang berlaku',
  common_i_know: 'Oke',
  'commont.tip.text': 'Pemberitahuan',
  'error.operateFail': 'Operasi Gagal',
  'good.autoRenewInfo':
    'Anda sudah memiliki layanan dengan perpanjangan otomatis. Batalkan langganan itu sebelum membeli lagi.',
  'good.expireGood': 'Pembelian gagal, produk tidak lagi dijual',
  'good.unclosedOrder': 'Anda memiliki pesanan yang belum selesai. Jangan mengulangi pembelian.',
  message_message_godetail: 'Lihat detail',
  'response.error.13408': 'Pembelian Berhasil',
  'response.error.13409': 'Kesalahan pembayaran. Periksa informasi pembayaran Anda dan coba lagi.',
  'momopay.uninstall': 'Aplikasi MoMo belum terpasang',
  cluod_install_alipay_tip: 'Alipay belum terpasang. Pasang terlebih dahulu sebelum memesan.',
  cluod_install_wechat_tip: 'WeChat belum terpasang. Pasang terlebih dahulu sebelum memesan.',
  guard_automatic_renewal_tip: 'Perpanjangan otomatis WeChat ditutup, gunakan Alipay',
  'kolvetra.response.error.13408':
    'Anda memiliki pesanan yang belum selesai. Tunggu hingga diproses atau batalkan pesanan itu untuk memesan yang baru.',
  'kolvetra.button.ok': 'Oke',
  'kolvetra.customerInformation.label.name': 'Nama Lengkap',
  'kolvetra.customerInformation.label.Email': 'Alamat Email',
  'kolvetra.customerInformation.label.phone': 'Nomor Telepon',
  'kolvetra.customerInformation.label.country': 'Negara',
  'kolvetra.cloudStorageDetail.renew.cancelTitle': 'Pemberitahuan',
  'kolvetra.button.detail': 'Lihat detail',
  'kolvetra.button.cancel': 'Batal',
  'kolvetra.cloudStorageDetail.giftCard.toast.renewalOn':
    'Perangkat ini sudah memiliki paket dengan perpanjangan otomatis dan tidak dapat dibelikan lagi.',
  'kolvetra.page.title.customerInfo': 'Informasi Pelanggan',
  'kolvetra.goods.buy.repeat':
    'Anda tidak dapat berlangganan paket baru karena sudah memiliki langganan. Anda dapat melihat detailnya',
  payment_fail: 'Gagal membayar',
  service_subscribe_connecting_app_store: 'Menghubungkan ke App Store',
  service_subscribe_unfinished_order_popup:
    'Anda memiliki pesanan yang belum selesai. Tunggu hingga diproses atau batalkan pesanan itu untuk memesan yang baru.',
  service_subscribe_already_in_subscription:
    'Anda tidak dapat berlangganan paket baru karena sudah memiliki langganan. Anda dapat melihat detailnya',
  common_notice: 'Pemberitahuan',
  service_customerinfor_purchase_plan: 'Beli paket',
  'response.error.12101': 'Terlalu banyak percobaan. Silakan coba lagi nanti.',
}
