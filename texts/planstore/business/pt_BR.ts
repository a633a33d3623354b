import portuguese from './pt'

/** What Brazil says another way. */
export default {
  ...portuguese,
  'strategy.deductionPeriod': 'Ciclo de cobrança',
  'myService.order.orderNo': 'Número do pedido',
  'strategy.changeSubscription.button': 'Alterar meu cartão',
  service_plan_details_manage_subscription_app_version_toast:
    'O gerenciamento de assinaturas só está disponível no iPhone, a partir da versão 8.7.0.',
  service_restore_purchase_fail_popup_txt:
    'Nenhuma compra foi encontrada. Verifique se você entrou na App Store com o ID Apple usado na compra.',
  service_restore_purchase_tips2: '2. Entre na App Store com o ID Apple usado na compra.',
  'kolvetra.tesuPlusRestore.tips2': 'Entre na App Store com o ID Apple usado na compra.',
  plan_record_timed_snapshot_explain: 'A câmera grava na nuvem o dia todo, e não só quando acontece algo.',
  'result.success.setting': 'Configuração salva',
}
