import type {AccessibilityRole, Role} from 'react-native'

/** What phones call a role: their touchable drops the browser's. Android ends the app at one that it doesn't know. */
export const phoneRoles: Partial<Record<Role, AccessibilityRole>> = {
  checkbox: 'checkbox',
  img: 'image',
  link: 'link',
  menuitem: 'menuitem',
  radio: 'radio',
  switch: 'switch',
  tab: 'tab',
}
