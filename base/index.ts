// The libraries that every plug-in finds loaded, in this order. What is reached from here, no plug-in carries.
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

/** These are there too, but load only when a plug-in first uses them. */
export const later = [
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
