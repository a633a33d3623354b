import type {I18nConfig} from '@app/runtime/i18n/initI18n'

const en = {
  first: 'Page {{name}}',
  second: 'Second screen of page {{name}}',
  strip: 'Strip {{name}}: camera {{camera}}',
  popup: 'A pop-up for camera {{camera}}',
  dialog: 'This dialog covers the whole phone.',
  taps: 'Tapped: {{count}}',
  returns: 'Came back: {{count}}',
  push: 'Next screen',
  close: 'Close',
  retry: 'Retry',
  failed: 'The page did not open.',
}

const de: typeof en = {
  first: 'Seite {{name}}',
  second: 'Zweite Ansicht der Seite {{name}}',
  strip: 'Streifen {{name}}: Kamera {{camera}}',
  popup: 'Ein Pop-up zur Kamera {{camera}}',
  dialog: 'Dieser Dialog bedeckt das ganze Telefon.',
  taps: 'Angetippt: {{count}}',
  returns: 'Wieder vorn: {{count}}',
  push: 'Nächste Ansicht',
  close: 'Schließen',
  retry: 'Nochmals',
  failed: 'Die Seite ging nicht auf.',
}

export const sampleTexts: I18nConfig['tables'] = {
  en: async () => ({translation: en}),
  de: async () => ({translation: de}),
}
