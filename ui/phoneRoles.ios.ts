import type {AccessibilityRole, Role} from 'react-native'

/** An iPhone says nothing of tabs and menus: there they are buttons, which are chosen or not. */
export const phoneRoles: Partial<Record<Role, AccessibilityRole>> = {
  checkbox: 'checkbox',
  img: 'image',
  link: 'link',
  radio: 'radio',
  switch: 'switch',
}
