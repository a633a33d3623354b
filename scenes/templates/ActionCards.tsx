import {t} from '@app/runtime/i18n/t'
import type {SmartType} from '../core/types'
import {ActionTypeCard} from './ActionTypeCard'
import {SectionTitle} from './SectionTitle'
import type {TemplateEditor} from './useTemplate'

interface ActionCardsProps extends Pick<TemplateEditor, 'draft' | 'dispatch'> {
  smartType: SmartType
}

/** Cards for all actions of the template. */
export function ActionCards({smartType, draft: {actions}, dispatch}: ActionCardsProps) {
  if (actions.length === 0) return null
  return (
    <>
      <SectionTitle>{t('smart_scene_met_perform_actions')}</SectionTitle>
      {actions.map(group => (
        <ActionTypeCard
          key={group.type}
          smartType={smartType}
          group={group}
          actions={actions}
          onToggle={device => dispatch({type: 'actionDeviceToggled', groupType: group.type, device})}
        />
      ))}
    </>
  )
}
