export default {
  service_payment_title: 'Payment',
  'button.cancel': 'Cancel',
  'button.ok': 'OK',
  'cloudStorageDetail.freeStrategy.alreadyUsed': 'Free trial plan is in effect',
  common_i_know: 'OK',
  'commont.tip.text': 'Hint',
  'error.operateFail': 'Operation Failed',
  'good.autoRenewInfo':
    'You already have an auto-renewal service. Please cancel that subscription before another purchase.',
  'good.expireGood': 'Purchase failed, product has expired',
  'good.unclosedOrder': 'You have unfinished orders. Please do not repeat the purchase.',
  message_message_godetail: 'View details',
  'response.error.13408': 'Purchase Successful',
  'response.error.13409': 'Payment error, please check your payment information and try again.',
  'momopay.uninstall': 'The momopay program is not installed',
  cluod_install_alipay_tip: 'You have not yet installed Alipay, you need to install it first before placing an order.',
  cluod_install_wechat_tip: "You haven't installed WeChat yet, you need to install it before placing an order.",
  guard_automatic_renewal_tip: 'WeChat automatic renewal is closed, please use Alipay',
  'kolvetra.response.error.13408':
    'You have an unfinished order. Please wait until it is processed, or cancel it to place a new one.',
  'kolvetra.button.ok': 'OK',
  'kolvetra.customerInformation.label.name': 'Full Name',
  'kolvetra.customerInformation.label.Email': 'Email Address',
  'kolvetra.customerInformation.label.phone': 'Phone Number',
  'kolvetra.customerInformation.label.country': 'Country',
  'kolvetra.cloudStorageDetail.renew.cancelTitle': 'Hint',
  'kolvetra.button.detail': 'View details',
  'kolvetra.button.cancel': 'Cancel',
  'kolvetra.cloudStorageDetail.giftCard.toast.renewalOn':
    'This device has already purchased an auto-renewal package and cannot be purchased again.',
  'kolvetra.page.title.customerInfo': 'Customer Information',
  'kolvetra.goods.buy.repeat':
    'You cannot subscribe to a new plan because you are already in a subscription. You can view details',
  payment_fail: 'Failed to pay',
  service_subscribe_connecting_app_store: 'Connecting to App Store',
  service_subscribe_unfinished_order_popup:
    'You have an unfinished order. Please wait until it is processed, or cancel it to place a new one.',
  service_subscribe_already_in_subscription:
    'You cannot subscribe to a new plan because you are already in a subscription. You can view details',
  common_notice: 'Notice',
  service_customerinfor_purchase_plan: 'Purchase the plan',
  'response.error.12101': 'Too many attempts. Please try again later.',
}
