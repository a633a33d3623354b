/**
 * Arabic texts for the services: dialog labels, a loading failure and the FAQ title.
 */
export default {
  common_notice: 'تنبيه',
  common_cancel: 'إلغاء',
  common_confirm: 'موافق',
  loaded_failure_and_retry: 'تعذّر التحميل. يُرجى المحاولة مرة أخرى.',
  common_retry: 'إعادة المحاولة',
  common_close: 'إغلاق',
  'service.introduce.faq': 'الأسئلة الشائعة',
}
