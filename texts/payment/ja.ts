export default {
  service_payment_title: 'お支払い',
  'button.cancel': 'キャンセル',
  'button.ok': 'OK',
  'cloudStorageDetail.freeStrategy.alreadyUsed': '無料トライアルプランをご利用中です',
  common_i_know: '了解',
  'commont.tip.text': 'ご注意',
  'error.operateFail': '操作に失敗しました',
  'good.autoRenewInfo':
    '自動更新サービスをすでにご利用中です。新しく購入する前に、そのサブスクリプションを解約してください。',
  'good.expireGood': '商品の販売期間が終了したため、購入できませんでした',
  'good.unclosedOrder': '未完了の注文があります。重複して購入しないでください。',
  message_message_godetail: '詳細を見る',
  'response.error.13408': '購入が完了しました',
  'response.error.13409': '支払いエラーです。お支払い情報を確認して、もう一度お試しください。',
  'momopay.uninstall': 'MoMoアプリがインストールされていません',
  cluod_install_alipay_tip: 'Alipayがインストールされていません。ご注文の前にインストールしてください。',
  cluod_install_wechat_tip: 'WeChatがインストールされていません。ご注文の前にインストールしてください。',
  guard_automatic_renewal_tip: 'WeChatの自動更新は終了しました。Alipayをご利用ください',
  'kolvetra.response.error.13408':
    '未完了の注文があります。処理が終わるまでお待ちいただくか、その注文をキャンセルしてから新しくご注文ください。',
  'kolvetra.button.ok': 'OK',
  'kolvetra.customerInformation.label.name': '氏名',
  'kolvetra.customerInformation.label.Email': 'メールアドレス',
  'kolvetra.customerInformation.label.phone': '電話番号',
  'kolvetra.customerInformation.label.country': '国',
  'kolvetra.cloudStorageDetail.renew.cancelTitle': 'ご注意',
  'kolvetra.button.detail': '詳細を見る',
  'kolvetra.button.cancel': 'キャンセル',
  'kolvetra.cloudStorageDetail.giftCard.toast.renewalOn':
    'このデバイスは自動更新プランを購入済みのため、重ねて購入できません。',
  'kolvetra.page.title.customerInfo': 'お客様情報',
  'kolvetra.goods.buy.repeat':
    'すでにサブスクリプションをご利用中のため、新しいプランには申し込めません。詳細を確認できます',
  payment_fail: '支払いに失敗しました',
  service_subscribe_connecting_app_store: 'App Storeに接続中',
  service_subscribe_unfinished_order_popup:
    '未完了の注文があります。処理が終わるまでお待ちいただくか、その注文をキャンセルしてから新しくご注文ください。',
  service_subscribe_already_in_subscription:
    'すでにサブスクリプションをご利用中のため、新しいプランには申し込めません。詳細を確認できます',
  common_notice: 'お知らせ',
  service_customerinfor_purchase_plan: 'プランを購入',
  'response.error.12101': '試行回数が多すぎます。しばらくしてからもう一度お試しください。',
}
