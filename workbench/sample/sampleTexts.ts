import type {I18nConfig} from '@app/runtime/i18n/initI18n'

const en = {
  first: 'Page {{name}}',
  second: 'Second screen of page {{name}}',
  view: 'View {{name}}: Camera {{camera}}',
  popup: 'Popup for camera {{camera}}',
  dialog: 'This dialog covers the whole phone.',
  taps: 'Tapped: {{count}}',
  returns: 'Returned: {{count}}',
  push: 'Next screen',
  close: 'Close',
  retry: 'Retry',
  failed: 'Failed to open the page.',
}

const de: typeof en = {
  first: 'Seite {{name}}',
  second: 'Zweiter Bildschirm von Seite {{name}}',
  view: 'Ansicht {{name}}: Kamera {{camera}}',
  popup: 'Popup für Kamera {{camera}}',
  dialog: 'Dieser Dialog verdeckt das ganze Telefon.',
  taps: 'Angetippt: {{count}}',
  returns: 'Zurückgekehrt: {{count}}',
  push: 'Nächster Bildschirm',
  close: 'Schließen',
  retry: 'Erneut versuchen',
  failed: 'Die Seite konnte nicht geöffnet werden.',
}

export const sampleTexts: I18nConfig['tables'] = {
  en: async () => ({translation: en}),
  de: async () => ({translation: de}),
}
