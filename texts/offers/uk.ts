/**
 * Stores the Ukrainian wording of the service offers by text key. The word "з’являться" is written
 * with the typographic apostrophe, which does not end the single-quoted string around it; a
 * straight one typed in its place would, unless it is escaped or the outer quotes are changed. In
 * the premium introduction the second sentence starts with "Вона", which agrees with the feminine
 * word for subscription, so another noun may need another pronoun. The traffic labels end in a
 * colon and expect an amount after them, whereas "Безліміт" says everything by itself. "Чому
 * {{param0}}?" gives "Чому X?" for the value "X".
 */
export default {
  service_use_body_shape_detection_popup_title: 'Особливі переваги ввімкнено',
  service_use_body_shape_detection_popup_txt: 'Дозволити системі автоматично збирати зображення силуетів?',
  body_shape_detection_still_no_pics_popup:
    'Для бази силуетів поки замало зображень. Переконайтеся, що камера бачить людей на повний зріст, і створіть базу пізніше самостійно.',
  service_use_body_shape_detection_collect_now: 'Увімкнути',
  mobile_common_confirm: 'Підтвердити',
  service_build_colorful_blocks_message: 'Івась будує вежу з кубиків у вітальні.',
  homepage_bluetooth_popup_add_button: 'Додати',
  register_subcribe_newsletter_notnow: 'Не зараз',
  device_manager_load_failed: 'Не вдалося завантажити.',
  body_shape_detection_collecting_finished_txt:
    'Налаштуйте розпізнавання за силуетом, і в повідомленнях про події з’являться імена.',
  body_shape_detection_collecting_finished_title: 'Зображення зібрано.',
  add_device_free_trail_receive_cancel_button: 'Пізніше',
  play_module_click_to_try_again: 'Торкніться, щоб повторити.',
  panel_more: 'Ще',
  'service.introduce.title': 'Підвищте рівень безпеки',
  device_setting_refresh: 'Оновити',
  'button.Later': 'Пізніше',
  'button.enablePlan': 'Активувати',
  play_zoravezav_guidance_popup_slogan: 'Зберігає важливі знімки кожної тривоги',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav автоматично робить знімки під час тривог і зберігає їх у хмарі. Переглядайте альбоми знімків і події дня будь-коли й будь-де, навіть якщо пристрій не в мережі або SD-картку пошкоджено.',
  common_services: 'Сервіси',
  playback_service_button: 'Чому {{param0}}?',
  services_no_available_services_yet: 'Сервісів поки немає',
  service_traffic_management_remaining_data: 'Залишилося:',
  service_traffic_management_total_data: 'Усього:',
  pc_unlimited: 'Безліміт',
  common_network_anomaly: 'Помилка мережі. Оновіть і спробуйте ще раз.',
  play_service_qzlife_deactivated_introduction:
    'virove dero — додаткова преміумпідписка. Вона дає вашій камері virove dero нові функції та підвищує безпеку оселі.',
}
