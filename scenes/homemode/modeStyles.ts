/** Colors and icons of the arm and disarm modes, the same in the light and dark themes. */
export const modeStyles = {
  arm: {color: '#6DD9BE', pressedColor: '#7AECD0', icon: 'armIcon'},
  disarm: {color: '#FFC675', pressedColor: '#FFD598', icon: 'disarmIcon'},
} as const
