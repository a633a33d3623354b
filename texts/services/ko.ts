export default {
  common_notice: '알림',
  common_cancel: '취소',
  common_confirm: 'OK',
  loaded_failure_and_retry: '불러오지 못했습니다. 다시 시도하십시오.',
  common_retry: '다시 시도',
  common_close: '닫기',
  'service.introduce.faq': '자주 묻는 질문',
}
