/** Named themes of the kit. The default is `yellow`. */
export const appTheme = {
  yellow: {
    colors: {
      primary: '#F18D00',
      deviceName: '#fff',
      ctrlText: '#fff',
      ctrlBg: '#F18D00',
      countdownTipBg: 'rgba(255, 255, 255, 0.2)',
      radialGradientStart: '#3b3b3b',
      radialGradientEnd: '#0d0d0d',
      powerIcon: 'white',
      powerInactiveIcon: 'white',
      homeInactive: '#efefef',
      homeActive: '#F18D00',
    },
  },
  blue: {
    colors: {
      primary: '#6da3ff',
      deviceName: '#fff',
      ctrlText: '#fff',
      ctrlBg: '#ffffff',
      countdownTipBg: 'rgba(255, 255, 255, 0.2)',
      radialGradientStart: 'rgb(101,157,252)',
      radialGradientEnd: 'rgb(37,107,229)',
      powerIcon: 'rgb(59,132,255)',
      powerInactiveIcon: 'white',
      homeInactive: '#efefef',
      homeActive: 'white',
    },
  },
}

export type AppTheme = typeof appTheme.yellow
