import type {AccessibilityRole, Role} from 'react-native'

/** Native roles by web role. Tabs and menu items become selectable buttons, as iOS doesn't read out their roles. */
export const accessibilityRoles: Partial<Record<Role, AccessibilityRole>> = {
  checkbox: 'checkbox',
  img: 'image',
  link: 'link',
  radio: 'radio',
  switch: 'switch',
}
