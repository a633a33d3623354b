// Libraries that are loaded before every plug-in, in this order. Everything that is imported from here is left out of
// the plug-ins' bundles.
import './pluralRules'
import 'react'
import 'react/jsx-runtime'
import 'react/compiler-runtime'
import 'react-native'
import 'react-native-gesture-handler'
import 'react-native-safe-area-context'
import 'react-native-screens'
import '@react-navigation/native'
import '@react-navigation/stack'
import 'react-native-svg'
import '@noble/hashes/hmac.js'
import '@noble/hashes/legacy.js'
import '@noble/hashes/sha2.js'
import '@react-native-async-storage/async-storage'
import 'zustand'
import 'axios'
import 'i18next'

/** Libraries that are also available to every plug-in, but loaded only when first used. */
export const lazyLibraries = [
  () => import('@react-native-camera-roll/camera-roll'),
  () => import('@react-native-community/netinfo'),
  () => import('@noble/ciphers/aes.js'),
  () => import('dayjs'),
  () => import('eventsource-parser'),
  () => import('fflate'),
  () => import('htmlparser2'),
  () => import('lossless-json'),
  () => import('lottie-react-native'),
  () => import('markdown-it'),
  () => import('react-native-blob-util'),
  () => import('react-native-sortables'),
  () => import('react-native-video'),
  () => import('react-native-webview'),
]
