/**
 * Provides the Portuguese strings for the service offers, each under a key that other languages
 * use as well. The text for playback_service_button is a phrase, "Vantagens de {{param0}}", where
 * the other languages here ask why one should choose the service; with "X" it reads "Vantagens de
 * X", so no question mark should be added around it. The text about too few body images spells out
 * a period of three days, which stays the same whatever period the program really applies.
 * "Ativar" serves both for collecting images and for activating a plan, yet the two keys hold
 * separate strings and can be reworded one by one.
 */
export default {
  service_use_body_shape_detection_popup_title: 'Os benefícios exclusivos estão ativados',
  service_use_body_shape_detection_popup_txt:
    'Quer que o sistema obtenha automaticamente imagens recentes para o reconhecimento corporal?',
  body_shape_detection_still_no_pics_popup:
    'Não foi possível obter imagens de corpo inteiro nos últimos três dias. Verifique se o ângulo do dispositivo capta uma pessoa inteira e crie mais tarde a base de imagens corporais.',
  service_use_body_shape_detection_collect_now: 'Ativar',
  mobile_common_confirm: 'OK',
  service_build_colorful_blocks_message: 'João monta blocos coloridos na sala.',
  homepage_bluetooth_popup_add_button: 'Adicionar',
  register_subcribe_newsletter_notnow: 'Agora não',
  device_manager_load_failed: 'Falha ao carregar.',
  body_shape_detection_collecting_finished_txt:
    'Configure agora a detecção corporal para receber mensagens de eventos com o nome das pessoas.',
  body_shape_detection_collecting_finished_title: 'Imagens obtidas.',
  add_device_free_trail_receive_cancel_button: 'Mais tarde',
  play_module_click_to_try_again: 'Toque para tentar de novo.',
  panel_more: 'Mais',
  'service.introduce.title': 'Reforce a sua segurança',
  device_setting_refresh: 'Atualizar',
  'button.Later': 'Mais tarde',
  'button.enablePlan': 'Ativar',
  'button.setting': 'Definições',
  play_zoravezav_guidance_popup_free_trial_button: 'Teste grátis',
  play_zoravezav_guidance_popup_slogan: 'Guarda na nuvem imagens importantes de cada alerta',
  play_service_zoravezav_deactivated_introduction:
    'O ZoravEzav guarda automaticamente na nuvem imagens dos eventos de alarme. Veja os álbuns de imagens e os eventos de cada dia quando e onde quiser, mesmo que o dispositivo fique offline ou o cartão SD se danifique.',
  common_services: 'Serviços',
  playback_service_button: 'Vantagens de {{param0}}',
  services_no_available_services_yet: 'Ainda não há serviços',
  service_traffic_management_remaining_data: 'Restante:',
  service_traffic_management_total_data: 'Total:',
  pc_unlimited: 'Ilimitado',
  common_network_anomaly: 'Erro de rede. Atualize e tente de novo.',
  play_service_qzlife_deactivated_introduction:
    'virove dero é uma assinatura premium opcional que dá funções mais avançadas ao seu dispositivo virove dero e reforça a segurança da sua casa.',
}
