import {t} from '@app/runtime/i18n/t'
import {TypeMenuSheet, type TypeMenuSheetProps} from './TypeMenuSheet'
import {getConditionMenu} from './typeMenus'

export const ConditionTypeMenu = (props: Omit<TypeMenuSheetProps, 'title' | 'list'>) => (
  <TypeMenuSheet {...props} title={t('smart_scene_main_condition_settings')} list={getConditionMenu()} />
)
