import {t} from '@app/runtime/i18n/t'
import type {SmartType} from '../../core/types'
import {TypeMenuSheet, type TypeMenuSheetProps} from './TypeMenuSheet'
import {getActionMenu} from './typeMenus'

type ActionTypeMenuProps = Omit<TypeMenuSheetProps, 'title' | 'list'> & {smartType: SmartType}

export const ActionTypeMenu = ({smartType, ...props}: ActionTypeMenuProps) => (
  <TypeMenuSheet {...props} title={t('smart_scene_add_action')} list={getActionMenu(smartType)} />
)
