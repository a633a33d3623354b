/**
 * Gives Indonesian wording to the text keys of the service offers. Code refers to the key, so the
 * wording can change freely, while a renamed key loses its text. Three entries put something off,
 * but not alike: register_subcribe_newsletter_notnow says "Nanti saja", while
 * add_device_free_trail_receive_cancel_button and 'button.Later' both say "Nanti". Equal wording
 * does not tie those two together, since each key has its own string, so a change to one leaves
 * the other as it was. The same holds for "Aktifkan", which both starts the collecting of images
 * and activates a plan. In "Mengapa {{param0}}?" the braces and the name inside them must stay
 * untranslated.
 */
export default {
  service_use_body_shape_detection_popup_title: 'Manfaat eksklusif telah diaktifkan',
  service_use_body_shape_detection_popup_txt:
    'Izinkan sistem otomatis mengumpulkan gambar terbaru untuk pengenalan bentuk tubuh?',
  body_shape_detection_still_no_pics_popup:
    'Gambar tidak cukup untuk membuat basis data bentuk tubuh. Pastikan kamera dapat menangkap seluruh tubuh seseorang, lalu buat sendiri basis datanya nanti.',
  service_use_body_shape_detection_collect_now: 'Aktifkan',
  mobile_common_confirm: 'Konfirmasi',
  service_build_colorful_blocks_message: 'John sedang menyusun balok warna-warni di ruang tamu.',
  homepage_bluetooth_popup_add_button: 'Tambah',
  register_subcribe_newsletter_notnow: 'Nanti saja',
  device_manager_load_failed: 'Gagal memuat.',
  body_shape_detection_collecting_finished_txt:
    'Atur deteksi bentuk tubuh sekarang agar pesan peristiwa mencantumkan nama orang.',
  body_shape_detection_collecting_finished_title: 'Pengumpulan gambar selesai.',
  add_device_free_trail_receive_cancel_button: 'Nanti',
  play_module_click_to_try_again: 'Ketuk untuk mencoba lagi.',
  panel_more: 'Lainnya',
  'service.introduce.title': 'Tingkatkan keamanan Anda',
  device_setting_refresh: 'Segarkan',
  'button.Later': 'Nanti',
  'button.enablePlan': 'Aktifkan',
  'button.setting': 'Pengaturan',
  play_zoravezav_guidance_popup_free_trial_button: 'Uji Coba Gratis',
  play_zoravezav_guidance_popup_slogan: 'Mencadangkan gambar penting dari setiap peringatan',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav otomatis menyimpan gambar peristiwa alarm ke cloud. Lihat album gambar dan peristiwa harian kapan saja dan di mana saja, tanpa khawatir perangkat offline atau kartu SD rusak.',
  common_services: 'Layanan',
  playback_service_button: 'Mengapa {{param0}}?',
  services_no_available_services_yet: 'Belum ada layanan',
  service_traffic_management_remaining_data: 'Sisa:',
  service_traffic_management_total_data: 'Total:',
  pc_unlimited: 'Tanpa batas',
  common_network_anomaly: 'Kesalahan jaringan, segarkan dan coba lagi.',
  play_service_qzlife_deactivated_introduction:
    'virove dero adalah langganan premium opsional yang memberi kamera virove dero Anda fitur lebih canggih dan meningkatkan keamanan rumah Anda.',
}
