export default {
  common_notice: 'שימו לב',
  common_cancel: 'ביטול',
  common_confirm: 'אישור',
  loaded_failure_and_retry: 'הטעינה נכשלה. נסו שוב.',
  common_retry: 'ניסיון חוזר',
  common_close: 'סגירה',
  'service.introduce.faq': 'שאלות נפוצות',
}
