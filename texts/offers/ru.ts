/**
 * Offers the Russian wording for the service offers as a default export, so a dynamic import of
 * the module hands over the object as its "default" property; a named export instead would leave
 * that property undefined. The introduction of the premium subscription is split into two
 * sentences, and the second begins with "Она", which agrees with the feminine word for
 * subscription, not with the service name. Replacing that noun with one of another gender
 * therefore means changing the pronoun too. The name in "Почему {{param0}}?" is inserted without
 * inflection, so the wording around it has to suit the basic form of a name.
 */
export default {
  service_use_body_shape_detection_popup_title: 'Особые преимущества включены',
  service_use_body_shape_detection_popup_txt: 'Разрешить системе автоматически собирать изображения силуэтов?',
  body_shape_detection_still_no_pics_popup:
    'Для базы силуэтов пока мало изображений. Убедитесь, что камера видит людей в полный рост, и создайте базу позже сами.',
  service_use_body_shape_detection_collect_now: 'Включить',
  mobile_common_confirm: 'Подтвердить',
  service_build_colorful_blocks_message: 'Миша строит башню из кубиков в гостиной.',
  homepage_bluetooth_popup_add_button: 'Добавить',
  register_subcribe_newsletter_notnow: 'Не сейчас',
  device_manager_load_failed: 'Не удалось загрузить.',
  body_shape_detection_collecting_finished_txt:
    'Настройте распознавание по силуэту, и в сообщениях о событиях появятся имена.',
  body_shape_detection_collecting_finished_title: 'Изображения собраны.',
  add_device_free_trail_receive_cancel_button: 'Позже',
  play_module_click_to_try_again: 'Нажмите, чтобы повторить.',
  panel_more: 'Еще',
  'service.introduce.title': 'Повысьте уровень безопасности',
  device_setting_refresh: 'Обновить',
  'button.Later': 'Позже',
  'button.enablePlan': 'Активировать',
  play_zoravezav_guidance_popup_slogan: 'Сохраняет важные снимки каждой тревоги',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav автоматически делает снимки при тревогах и сохраняет их в облаке. Смотрите альбомы снимков и события дня когда и где угодно, даже если устройство не в сети или SD-карта повреждена.',
  common_services: 'Сервисы',
  playback_service_button: 'Почему {{param0}}?',
  services_no_available_services_yet: 'Сервисов пока нет',
  service_traffic_management_remaining_data: 'Осталось:',
  service_traffic_management_total_data: 'Всего:',
  pc_unlimited: 'Безлимит',
  common_network_anomaly: 'Ошибка сети. Обновите и повторите попытку.',
  play_service_qzlife_deactivated_introduction:
    'virove dero — дополнительная премиум-подписка. Она дает вашей камере virove dero новые функции и повышает безопасность дома.',
}
