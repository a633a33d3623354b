/**
 * Holds the Polish offer texts as a flat object, read by key and without any computation. Its set
 * of keys is its own: 'button.setting', which the Dutch texts have, is not among them, so reading
 * it from this object gives undefined, and code that handles several languages cannot presume
 * equal key sets. Switching on the collecting of images ("Włącz") and activating a plan
 * ("Aktywuj") are worded differently, which keeps the two actions apart for the user. A name put
 * into "Dlaczego {{param0}}?" appears as it is given, because the string cannot inflect it; the
 * sentence is built so that the basic form fits.
 */
export default {
  service_use_body_shape_detection_popup_title: 'Korzyści na wyłączność są włączone',
  service_use_body_shape_detection_popup_txt: 'Czy system ma automatycznie zbierać zdjęcia sylwetek?',
  body_shape_detection_still_no_pics_popup:
    'Za mało zdjęć, aby utworzyć bazę sylwetek. Sprawdź, czy kamera obejmuje całe osoby, i utwórz bazę później samodzielnie.',
  service_use_body_shape_detection_collect_now: 'Włącz',
  mobile_common_confirm: 'Potwierdź',
  service_build_colorful_blocks_message: 'Janek układa w salonie kolorowe klocki.',
  homepage_bluetooth_popup_add_button: 'Dodaj',
  register_subcribe_newsletter_notnow: 'Nie teraz',
  device_manager_load_failed: 'Nie udało się wczytać.',
  body_shape_detection_collecting_finished_txt:
    'Ustaw rozpoznawanie sylwetek, aby w wiadomościach o zdarzeniach widzieć imiona osób.',
  body_shape_detection_collecting_finished_title: 'Zdjęcia zostały zebrane.',
  add_device_free_trail_receive_cancel_button: 'Później',
  play_module_click_to_try_again: 'Dotknij i spróbuj ponownie.',
  panel_more: 'Więcej',
  'service.introduce.title': 'Zwiększ swoje bezpieczeństwo',
  device_setting_refresh: 'Odśwież',
  'button.Later': 'Później',
  'button.enablePlan': 'Aktywuj',
  play_zoravezav_guidance_popup_slogan: 'Kopia ważnych ujęć z każdego alertu',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav automatycznie zapisuje w chmurze ujęcia ze zdarzeń alarmowych. Albumy ujęć i przegląd zdarzeń z dnia obejrzysz zawsze i wszędzie, nawet gdy urządzenie jest offline albo karta SD się uszkodzi.',
  common_services: 'Usługi',
  playback_service_button: 'Dlaczego {{param0}}?',
  services_no_available_services_yet: 'Brak usług',
  service_traffic_management_remaining_data: 'Pozostało:',
  service_traffic_management_total_data: 'Razem:',
  pc_unlimited: 'Bez limitu',
  common_network_anomaly: 'Błąd sieci. Odśwież stronę i spróbuj ponownie.',
  play_service_qzlife_deactivated_introduction:
    'virove dero to opcjonalna subskrypcja premium, która daje Twojej kamerze virove dero więcej zaawansowanych funkcji i zwiększa bezpieczeństwo domu.',
}
