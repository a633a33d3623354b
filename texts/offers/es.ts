export default {
  service_use_body_shape_detection_popup_title: 'Ventajas exclusivas activadas',
  service_use_body_shape_detection_popup_txt:
    '¿Quiere que el sistema recopile automáticamente las imágenes recientes que sirven para reconocer siluetas?',
  body_shape_detection_still_no_pics_popup:
    'No hay suficientes imágenes para crear la base de datos de siluetas. Compruebe que la cámara puede captar a una persona de cuerpo entero y cree usted la base de datos más tarde.',
  service_use_body_shape_detection_collect_now: 'Activar',
  mobile_common_confirm: 'Confirmar',
  service_build_colorful_blocks_message: 'John construye una torre de bloques de colores en el salón.',
  homepage_bluetooth_popup_add_button: 'Añadir',
  register_subcribe_newsletter_notnow: 'Ahora no',
  device_manager_load_failed: 'No se pudo cargar.',
  body_shape_detection_collecting_finished_txt:
    'Configure ahora la detección de siluetas para recibir alertas con el nombre de las personas.',
  body_shape_detection_collecting_finished_title: 'Recopilación de imágenes completada.',
  add_device_free_trail_receive_cancel_button: 'Más tarde',
  play_module_click_to_try_again: 'Toque para reintentar.',
  panel_more: 'Ver más',
  'service.introduce.title': 'Mejore su seguridad',
  device_setting_refresh: 'Actualizar',
  'button.Later': 'Más tarde',
  'button.enablePlan': 'Activar',
  'button.setting': 'Ajustes',
  play_zoravezav_guidance_popup_free_trial_button: 'Prueba gratuita',
  play_zoravezav_guidance_popup_slogan: 'Copia de las imágenes importantes de cada alerta',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav captura imágenes de las alarmas y las guarda automáticamente en la nube. Vea los álbumes y reviva los eventos del día cuando y donde quiera, aunque el dispositivo esté fuera de línea o la tarjeta SD se dañe.',
  common_services: 'Servicios',
  playback_service_button: '¿Por qué {{param0}}?',
  services_no_available_services_yet: 'Aún no hay servicios',
  service_traffic_management_remaining_data: 'Restante:',
  service_traffic_management_total_data: 'Total:',
  pc_unlimited: 'Ilimitado',
  common_network_anomaly: 'Error de red. Actualice y vuelva a intentarlo.',
  play_service_qzlife_deactivated_introduction:
    'virove dero es una suscripción premium opcional que añade funciones avanzadas a su cámara virove dero y refuerza la seguridad de su hogar.',
}
