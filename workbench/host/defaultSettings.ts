import {clientProtocolVersion, clientVersion} from './clientDescriptor'
import type {PhoneSettings} from './types'

export const defaultSettings: PhoneSettings = {
  system: 'ios',
  language: 'en-US',
  dark: false,
  network: 'WiFi',
  edition: 'oversea',
  country: 'US',
  isOEM: 'own',
  clock: 'right',
  signedIn: true,
  family: '1001',
  microphone: true,
  photos: true,
  testVersion: false,
  keyboard: false,
  guides: false,
  appStore: true,
  paymentApps: true,
  appVersion: clientVersion,
  protocolVersion: clientProtocolVersion,
  messages: 'mixed',
}
