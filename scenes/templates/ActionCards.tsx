import {t} from '@app/runtime/i18n/t'
import {ActionTypeCard} from './ActionTypeCard'
import {SectionTitle} from './SectionTitle'
import type {TemplateEditor} from './useTemplate'

/** Cards for all actions of the template. */
export function ActionCards({editor: {template, draft, dispatch}}: {editor: TemplateEditor}) {
  const {actions} = draft
  if (actions.length === 0) return null
  return (
    <>
      <SectionTitle>{t('smart_scene_met_perform_actions')}</SectionTitle>
      {actions.map(group => (
        <ActionTypeCard
          key={group.type}
          smartType={template.smartType}
          group={group}
          actions={actions}
          onToggle={device => dispatch({type: 'actionDeviceToggled', groupType: group.type, device})}
        />
      ))}
    </>
  )
}
