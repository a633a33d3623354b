/** Colors and icons of the modes, the same in light and dark mode. */
export const modeLooks = {
  arm: {color: '#6DD9BE', pressedColor: '#7AECD0', icon: 'armIcon'},
  disarm: {color: '#FFC675', pressedColor: '#FFD598', icon: 'disarmIcon'},
} as const
