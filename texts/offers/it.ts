/**
 * Carries the Italian offer texts as constant strings by key. The body shape entries form one
 * dialogue: a question whether to collect images, "Attiva" to agree, then either word that
 * collecting is finished or word that no usable images were found. That last text names a period
 * of three days in plain words, not through a placeholder, so it does not follow if the real
 * period changes and has to be edited by hand. Sentences address the reader informally, as in
 * "Vuoi" and "Verifica", so a formal new text would stand out. In "Perché {{param0}}?" the
 * placeholder must survive edits unchanged.
 */
export default {
  service_use_body_shape_detection_popup_title: 'I vantaggi esclusivi sono attivi',
  service_use_body_shape_detection_popup_txt:
    'Vuoi che il sistema raccolga automaticamente le immagini recenti utili per riconoscere le sagome?',
  body_shape_detection_still_no_pics_popup:
    'Negli ultimi tre giorni non sono state acquisite immagini utili di sagome. Verifica che la telecamera inquadri le persone per intero e crea tu il database più tardi.',
  service_use_body_shape_detection_collect_now: 'Attiva',
  mobile_common_confirm: 'Conferma',
  service_build_colorful_blocks_message: 'John costruisce una torre di cubi colorati in soggiorno.',
  homepage_bluetooth_popup_add_button: 'Aggiungi',
  register_subcribe_newsletter_notnow: 'Non ora',
  device_manager_load_failed: 'Caricamento non riuscito.',
  body_shape_detection_collecting_finished_txt:
    'Configura ora il rilevamento delle sagome per ricevere avvisi con il nome delle persone.',
  body_shape_detection_collecting_finished_title: 'Raccolta delle immagini completata.',
  add_device_free_trail_receive_cancel_button: 'Più tardi',
  play_module_click_to_try_again: 'Tocca per riprovare.',
  panel_more: 'Altro',
  'service.introduce.title': 'Più sicurezza per te',
  device_setting_refresh: 'Aggiorna',
  'button.Later': 'Più tardi',
  'button.enablePlan': 'Attiva',
  'button.setting': 'Impostazioni',
  play_zoravezav_guidance_popup_free_trial_button: 'Prova gratuita',
  play_zoravezav_guidance_popup_slogan: 'Copia delle immagini importanti di ogni avviso',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav salva automaticamente nel cloud le immagini degli eventi di allarme. Guarda gli album e rivivi gli eventi della giornata quando e dove vuoi, anche se il dispositivo è offline o la scheda SD è danneggiata.',
  common_services: 'Servizi',
  playback_service_button: 'Perché {{param0}}?',
  services_no_available_services_yet: 'Ancora nessun servizio',
  service_traffic_management_remaining_data: 'Rimanenti:',
  service_traffic_management_total_data: 'Totale:',
  pc_unlimited: 'Illimitato',
  common_network_anomaly: 'Errore di rete. Aggiorna e riprova.',
  play_service_qzlife_deactivated_introduction:
    'virove dero è un abbonamento premium facoltativo che aggiunge funzioni avanzate alla tua telecamera virove dero e aumenta la sicurezza di casa.',
}
