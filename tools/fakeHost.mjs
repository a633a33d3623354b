const clientUA = btoa(JSON.stringify({language: 'en', timezoneOffset: 0, appid: 'app'}))

const answers = {
  'common/getOauthInfo': {host: 'localhost', username: 'u', password: 'p', clientUA, clientVersion: '1', offsetTime: 0},
  'common/getUserInfo': {userId: '1'},
  'common/getApplicationInfo': {screen_width: 390, screen_height: 844, darkMode: 'light', app_name: 'Orvel'},
  'common/getUserCanary': {newCanary: '1'},
  'deviceHome/getCurrentFamilyInfo': {familyId: '1001', role: 'owner', name: 'Maple Street'},
}

/** The native modules of a host that answers at once. There is no cloud behind it. */
export const fakeHost = {
  SBBridgeNative: {
    async postNative(text) {
      const result = answers[text.split('?')[0].replace(/^\w+:\/\//, '')]
      return JSON.stringify({success: true, result})
    },
  },
}
