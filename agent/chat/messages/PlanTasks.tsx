import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {View} from 'react-native'
import {CardText} from '../common/CardText'
import type {TaskPlan} from '../conversation/entries'

/** List of the plan's tasks, followed by the one that the answer belongs to. */
export function PlanTasks({plan: {tasks, taskIndex}}: {plan: TaskPlan}) {
  const separator = getPunctuation().isWide ? '、' : '. '
  const currentTask = tasks[taskIndex]
  return (
    <View>
      <CardText>{t('agent_continue_task_list')}</CardText>
      {tasks.map(({sequence, resolvedText}, index) => (
        <CardText key={sequence}>{`${index + 1}${separator}${resolvedText}`}</CardText>
      ))}
      <CardText bold style={{marginTop: 8}}>{`${taskIndex + 1}. ${currentTask?.resolvedText}`}</CardText>
    </View>
  )
}
