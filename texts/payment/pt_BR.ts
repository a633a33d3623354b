export default {
  service_payment_title: 'Pagamento',
  'button.cancel': 'Cancelar',
  'button.ok': 'OK',
  'cloudStorageDetail.freeStrategy.alreadyUsed': 'O plano de teste grátis está em vigor',
  common_i_know: 'OK',
  'commont.tip.text': 'Aviso',
  'error.operateFail': 'A operação falhou',
  'good.autoRenewInfo':
    'Já tem um serviço com renovação automática. Cancele essa assinatura antes de fazer outra compra.',
  'good.expireGood': 'A compra falhou: o produto expirou',
  'good.unclosedOrder': 'Você tem pedidos não concluídos. Não repita a compra.',
  message_message_godetail: 'Ver detalhes',
  'response.error.13408': 'Compra concluída',
  'response.error.13409': 'Erro no pagamento. Verifique os dados de pagamento e tente de novo.',
  'momopay.uninstall': 'O app MoMo não está instalado',
  cluod_install_alipay_tip: 'O Alipay ainda não está instalado. Instale-o antes de fazer o pedido.',
  cluod_install_wechat_tip: 'O WeChat ainda não está instalado. Instale-o antes de fazer o pedido.',
  guard_automatic_renewal_tip: 'A renovação automática do WeChat não está disponível. Use o Alipay',
  'kolvetra.response.error.13408':
    'Você tem um pedido não concluído. Aguarde o processamento ou cancele-o para pedir um novo plano.',
  'kolvetra.button.ok': 'OK',
  'kolvetra.customerInformation.label.name': 'Nome completo',
  'kolvetra.customerInformation.label.Email': 'E-mail',
  'kolvetra.customerInformation.label.phone': 'Número de telefone',
  'kolvetra.customerInformation.label.country': 'País',
  'kolvetra.cloudStorageDetail.renew.cancelTitle': 'Aviso',
  'kolvetra.button.detail': 'Ver detalhes',
  'kolvetra.button.cancel': 'Cancelar',
  'kolvetra.cloudStorageDetail.giftCard.toast.renewalOn':
    'Este dispositivo já tem um plano com renovação automática e não é possível comprar outro.',
  'kolvetra.page.title.customerInfo': 'Dados do cliente',
  'kolvetra.goods.buy.repeat':
    'Não é possível assinar um novo plano porque já tem uma assinatura. Pode ver os detalhes',
  payment_fail: 'Falha no pagamento',
  service_subscribe_connecting_app_store: 'Conectando à App Store',
  service_subscribe_unfinished_order_popup:
    'Você tem um pedido não concluído. Aguarde o processamento ou cancele-o para pedir um novo plano.',
  service_subscribe_already_in_subscription:
    'Não é possível assinar um novo plano porque já tem uma assinatura. Pode ver os detalhes',
  common_notice: 'Aviso',
  service_customerinfor_purchase_plan: 'Comprar o plano',
  'response.error.12101': 'Muitas tentativas. Tente novamente mais tarde.',
}
