export default {
  service_use_body_shape_detection_popup_title: 'Erikoisedut ovat käytössä',
  service_use_body_shape_detection_popup_txt: 'Saako järjestelmä kerätä kehokuvia automaattisesti?',
  body_shape_detection_still_no_pics_popup:
    'Kehotietokantaa varten ei ole tarpeeksi kuvia. Varmista, että ihminen mahtuu kokonaan kameran kuvaan, ja luo tietokanta myöhemmin itse.',
  service_use_body_shape_detection_collect_now: 'Ota käyttöön',
  mobile_common_confirm: 'Vahvista',
  service_build_colorful_blocks_message: 'John rakentaa värikkäistä palikoista olohuoneessa.',
  homepage_bluetooth_popup_add_button: 'Lisää',
  register_subcribe_newsletter_notnow: 'Ei nyt',
  device_manager_load_failed: 'Lataus epäonnistui.',
  body_shape_detection_collecting_finished_txt:
    'Ota kehontunnistus käyttöön, niin tapahtumaviesteissä näkyvät henkilöiden nimet.',
  body_shape_detection_collecting_finished_title: 'Kuvat on kerätty.',
  add_device_free_trail_receive_cancel_button: 'Myöhemmin',
  play_module_click_to_try_again: 'Yritä uudelleen napauttamalla.',
  panel_more: 'Lisää',
  'service.introduce.title': 'Paranna turvallisuutta',
  device_setting_refresh: 'Päivitä',
  'button.Later': 'Myöhemmin',
  'button.enablePlan': 'Aktivoi',
  play_zoravezav_guidance_popup_slogan: 'Varmuuskopioi tärkeät kuvat jokaisesta hälytyksestä',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav ottaa hälytyksistä kuvia ja tallentaa ne automaattisesti pilveen. Voit katsoa kuva-albumeja ja päivän tapahtumia missä ja milloin vain, vaikka laite olisi offline-tilassa tai SD-kortti vioittunut.',
  common_services: 'Palvelut',
  playback_service_button: 'Miksi {{param0}}?',
  services_no_available_services_yet: 'Ei vielä palveluja',
  service_traffic_management_remaining_data: 'Jäljellä:',
  service_traffic_management_total_data: 'Yhteensä:',
  pc_unlimited: 'Rajaton',
  common_network_anomaly: 'Verkkovirhe. Päivitä ja yritä uudelleen.',
  play_service_qzlife_deactivated_introduction:
    'virove dero on valinnainen premium-tilaus, joka tuo virove dero -kameraasi edistyneitä ominaisuuksia ja parantaa kotisi turvallisuutta.',
}
