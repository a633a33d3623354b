/** Fixed colors by name. Screens use color tokens instead, which adapt to dark mode. */
export const colors = {
  $themeColor: '#F18D00',
  $themeDarkColor: '#007dff',
  $backgroundColor: '#F4F4F4',

  $red: '#FF3366',
  $blue: '#448AFF',
  $yellow: '#FFC800',
  $green: '#53F05E',
  $white: '#fff',
  $coldGray: '#EFEFF4',
  $darkGray: '#D1D1D6',
  $lightGray: '#E5E5EA',
  $lightBlack: '#474646',
  $grayColor: '#9398A5',
  $danger: '#F32C61',

  $textColor: '#2c2c2c',
  $textSubColor: '#666666',
  $textLightColor: '#8f8f8f',
  $textPlaceHolderColor: '#DBDBDB',
  $textMetalColor: '#6B88B2',

  $divideColor: '#F4F4F4',
}
