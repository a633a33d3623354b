import type {AccessibilityRole, Role} from 'react-native'

/** Native accessibility roles by web role, as touchables ignore `role` on phones. Unknown roles crash Android apps. */
export const accessibilityRoles: Partial<Record<Role, AccessibilityRole>> = {
  checkbox: 'checkbox',
  img: 'image',
  link: 'link',
  menuitem: 'menuitem',
  radio: 'radio',
  switch: 'switch',
  tab: 'tab',
}
