export default {
  common_notice: 'Pemberitahuan',
  common_cancel: 'Batal',
  common_confirm: 'Oke',
  loaded_failure_and_retry: 'Gagal memuat. Silakan coba lagi.',
  common_retry: 'Coba lagi',
  common_close: 'Tutup',
  'service.introduce.faq': 'FAQ',
}
