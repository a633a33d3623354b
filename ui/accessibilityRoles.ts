import type {AccessibilityRole, Role} from 'react-native'

/** Native accessibility roles by web role, which phones ignore. An unknown role would crash the app on Android. */
export const accessibilityRoles: Partial<Record<Role, AccessibilityRole>> = {
  checkbox: 'checkbox',
  img: 'image',
  link: 'link',
  menuitem: 'menuitem',
  radio: 'radio',
  switch: 'switch',
  tab: 'tab',
}
