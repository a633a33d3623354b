export default {
  service_use_body_shape_detection_popup_title: 'Специалните предимства са включени',
  service_use_body_shape_detection_popup_txt: 'Да събира ли системата автоматично снимки на силуети?',
  body_shape_detection_still_no_pics_popup:
    'Снимките не стигат за базата със силуети. Уверете се, че камерата вижда хората в цял ръст, и създайте базата по-късно сами.',
  service_use_body_shape_detection_collect_now: 'Включване',
  mobile_common_confirm: 'Потвърждаване',
  service_build_colorful_blocks_message: 'Мишо строи кула от цветни кубчета в хола.',
  homepage_bluetooth_popup_add_button: 'Добавяне',
  register_subcribe_newsletter_notnow: 'Не сега',
  device_manager_load_failed: 'Неуспешно зареждане.',
  body_shape_detection_collecting_finished_txt:
    'Настройте разпознаването по силует и съобщенията за събития ще показват имената.',
  body_shape_detection_collecting_finished_title: 'Снимките са събрани.',
  add_device_free_trail_receive_cancel_button: 'По-късно',
  play_module_click_to_try_again: 'Докоснете за нов опит.',
  panel_more: 'Още',
  'service.introduce.title': 'По-високо ниво на сигурност',
  device_setting_refresh: 'Обновяване',
  'button.Later': 'По-късно',
  'button.enablePlan': 'Активиране',
  play_zoravezav_guidance_popup_slogan: 'Пази важните снимки от всяка аларма',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav автоматично прави снимки при аларма и ги пази в облака. Разглеждайте албумите със снимки и събитията от деня навсякъде и по всяко време, дори устройството да е офлайн или SD картата да е повредена.',
  common_services: 'Услуги',
  playback_service_button: 'Защо {{param0}}?',
  services_no_available_services_yet: 'Все още няма услуги',
  service_traffic_management_remaining_data: 'Остават:',
  service_traffic_management_total_data: 'Общо:',
  pc_unlimited: 'Неограничено',
  common_network_anomaly: 'Грешка в мрежата. Обновете и опитайте отново.',
  play_service_qzlife_deactivated_introduction:
    'virove dero е допълнителен премиум абонамент. Той дава на Вашата камера virove dero нови функции и прави дома Ви по-сигурен.',
}
