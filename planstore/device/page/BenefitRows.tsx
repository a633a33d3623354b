import {t} from '@app/runtime/i18n/t'
import {StyleSheet, View} from 'react-native'
import {useGo} from '../../core/go'
import {pickByGrade} from '../../core/grades/pickByGrade'
import {BenefitEntryCard} from '../cards/BenefitEntryCard'
import {InspectionReportCard} from '../cards/InspectionReportCard'
import {SecurityReportCard} from '../cards/SecurityReportCard'
import {ShapeRecognitionCard} from '../cards/ShapeRecognitionCard'
import {GuideTarget} from '../guide/GuideTarget'
import {type BenefitEntry, type EntryFacts, entriesOf, pictureTarget} from '../rules/benefitEntries'
import type {ServiceAnswers} from '../rules/servicePage'

interface BenefitRowsProps extends EntryFacts {
  answers: ServiceAnswers
  onClick(elementId: string, more?: object): void
}

/** List of the benefits that the camera's plan includes, each with a link. */
export function BenefitRows(props: BenefitRowsProps) {
  return (
    <View style={styles.list}>
      {entriesOf(props.page).map(entry => {
        const row = <BenefitRow key={entry.name} {...props} entry={entry} />
        // In the report card, the guide highlights only the header, which is wrapped further below.
        return entry.guide && entry.view !== 'report' ? (
          <GuideTarget key={entry.name} name={entry.guide}>
            {row}
          </GuideTarget>
        ) : (
          row
        )
      })}
    </View>
  )
}

function BenefitRow({entry, answers, onClick, ...facts}: BenefitRowsProps & {entry: BenefitEntry}) {
  const go = useGo()
  const {device, page} = facts
  const {name, view, image, title, text = '', action, elementId, click, target} = entry
  const picture = pickByGrade(image, page.pageGrade)

  const onPress = () => {
    go(target(facts))
    onClick(click, name === 'filter' ? filterFields(facts, answers) : {})
  }
  if (view === 'shapes')
    return (
      <ShapeRecognitionCard
        deviceInfo={device}
        image={picture}
        isOpen={answers.shapeDetectionOpen === true}
        toSetting={() => go(target(facts))}
      />
    )
  const card = {elementId, image: picture, title: t(title), onPress}
  switch (view) {
    case 'report':
      return (
        <SecurityReportCard
          {...card}
          subTitle={t(
            page.benefits.dailyQuickLook
              ? 'service_ai_insight_ai_dqr_benefit_name'
              : 'service.enrichment.important.events',
          )}
          counts={answers.staticData}
          dailyImg={answers.staticImg}
          wrapHead={head => <GuideTarget name="securityReportStrategy">{head}</GuideTarget>}
          onPressDailyImg={() => {
            go(pictureTarget(facts))
            onClick('vDeviceServiceManagement_ViewDailyQuickReview')
          }}
        />
      )
    case 'inspection':
      return (
        <InspectionReportCard
          {...card}
          describe={t(text)}
          inspectionData={answers.inspectionData}
          deviceInfo={device}
        />
      )
    default:
      return <BenefitEntryCard {...card} describe={t(text)} buttonText={action && t(action)} />
  }
}

/** Additional analytics fields for the alert filter and the benefit upgrade. */
export const filterFields = ({page}: Pick<EntryFacts, 'page'>, {status}: ServiceAnswers) => ({
  v_is_sharingdevice: String(page.isShare),
  v_service_level: page.currentStrategyForFooter.grade,
  v_service_multicamera: String((status?.deviceInfo.multiViewNum ?? 1) >= 2),
})

const styles = StyleSheet.create({list: {gap: 15, marginTop: 15, paddingHorizontal: 15}})
