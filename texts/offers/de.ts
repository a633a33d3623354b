export default {
  service_use_body_shape_detection_popup_title: 'Exklusive Vorteile sind aktiv',
  service_use_body_shape_detection_popup_txt: 'Soll das System automatisch Bilder der Körperform sammeln?',
  body_shape_detection_still_no_pics_popup:
    'Es gibt nicht genug Bilder für die Körperform-Datenbank. Bitte achten Sie darauf, dass die Kamera Personen von Kopf bis Fuß aufnehmen kann. Sie können die Datenbank später selbst anlegen.',
  service_use_body_shape_detection_collect_now: 'Einschalten',
  mobile_common_confirm: 'OK',
  service_build_colorful_blocks_message: 'John baut im Wohnzimmer mit bunten Bauklötzen.',
  homepage_bluetooth_popup_add_button: 'Hinzufügen',
  register_subcribe_newsletter_notnow: 'Nicht jetzt',
  device_manager_load_failed: 'Laden fehlgeschlagen.',
  body_shape_detection_collecting_finished_txt:
    'Richten Sie jetzt die Körperform-Erkennung ein, damit Ereignismeldungen Personen beim Namen nennen.',
  body_shape_detection_collecting_finished_title: 'Alle Bilder sind gesammelt.',
  add_device_free_trail_receive_cancel_button: 'Später',
  play_module_click_to_try_again: 'Tippen, um es erneut zu versuchen.',
  panel_more: 'Mehr',
  'service.introduce.title': 'Mehr Sicherheit für Ihr Zuhause',
  device_setting_refresh: 'Aktualisieren',
  'button.Later': 'Später',
  'button.enablePlan': 'Aktivieren',
  play_zoravezav_guidance_popup_slogan: 'Sichert wichtige Schnappschüsse jeder Meldung',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav speichert Schnappschüsse von Alarmereignissen automatisch in der Cloud. So sehen Sie Fotoalben und die Ereignisse des Tages jederzeit und überall – auch wenn das Gerät offline oder die SD-Karte beschädigt ist.',
  common_services: 'Services',
  playback_service_button: 'Warum {{param0}}?',
  services_no_available_services_yet: 'Noch keine Services',
  service_traffic_management_remaining_data: 'Übrig:',
  service_traffic_management_total_data: 'Gesamt:',
  pc_unlimited: 'Unbegrenzt',
  common_network_anomaly: 'Netzwerkfehler. Bitte aktualisieren und erneut versuchen.',
  play_service_qzlife_deactivated_introduction:
    'virove dero ist ein optionales Premium-Abo, das Ihrer virove dero Kamera mehr Funktionen gibt und Ihr Zuhause noch sicherer macht.',
}
