/**
 * Translates the text keys of the service offers into Turkish, as plain strings without logic. In
 * "Neden {{param0}}?" the placeholder stands free of suffixes: Turkish endings follow the vowels
 * of the word before them, so a fixed ending could not fit every name that might be put in. The
 * introduction of the premium subscription has the service name twice in a row, first as the
 * subject and then as part of the camera's name, and the comma between them keeps the two apart,
 * so it must stay. Full sentences use the polite form, as in "istiyor musunuz", while buttons such
 * as "Ekle" and "Yenile" use the bare command.
 */
export default {
  service_use_body_shape_detection_popup_title: 'Özel avantajlar etkinleştirildi',
  service_use_body_shape_detection_popup_txt:
    'Sistemin vücut görüntülerini otomatik olarak toplamasını istiyor musunuz?',
  body_shape_detection_still_no_pics_popup:
    'Vücut veri tabanını oluşturmak için yeterli görüntü yok. Lütfen kameranın bir kişiyi tam boy gördüğünden emin olun ve veri tabanını daha sonra kendiniz oluşturun.',
  service_use_body_shape_detection_collect_now: 'Etkinleştir',
  mobile_common_confirm: 'Onayla',
  service_build_colorful_blocks_message: 'John oturma odasında renkli bloklardan bir şeyler yapıyor.',
  homepage_bluetooth_popup_add_button: 'Ekle',
  register_subcribe_newsletter_notnow: 'Şimdi değil',
  device_manager_load_failed: 'Yüklenemedi.',
  body_shape_detection_collecting_finished_txt:
    'Olay mesajlarında kişilerin adını görmek için vücut algılamayı şimdi ayarlayın.',
  body_shape_detection_collecting_finished_title: 'Görüntüler toplandı.',
  add_device_free_trail_receive_cancel_button: 'Daha Sonra',
  play_module_click_to_try_again: 'Tekrar denemek için dokunun.',
  panel_more: 'Daha Fazla',
  'service.introduce.title': 'Güvenliğinizi bir üst düzeye taşıyın',
  device_setting_refresh: 'Yenile',
  'button.Later': 'Daha Sonra',
  'button.enablePlan': 'Etkinleştir',
  'button.setting': 'Ayarlar',
  play_zoravezav_guidance_popup_free_trial_button: 'Ücretsiz Deneme',
  play_zoravezav_guidance_popup_slogan: 'Her uyarının önemli görüntülerini yedekler',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav, alarm olaylarının görüntülerini otomatik olarak buluta kaydeder. Cihaz çevrimdışı olsa veya SD kart zarar görse bile görüntü albümlerini ve günlük olayları istediğiniz yerde, istediğiniz zaman izleyebilirsiniz.',
  common_services: 'Hizmetler',
  playback_service_button: 'Neden {{param0}}?',
  services_no_available_services_yet: 'Henüz hizmet yok',
  service_traffic_management_remaining_data: 'Kalan:',
  service_traffic_management_total_data: 'Toplam:',
  pc_unlimited: 'Sınırsız',
  common_network_anomaly: 'Ağ hatası, lütfen yenileyip tekrar deneyin.',
  play_service_qzlife_deactivated_introduction:
    'virove dero, virove dero kameranıza daha gelişmiş özellikler kazandıran ve ev güvenliğinizi artıran isteğe bağlı bir premium aboneliktir.',
}
