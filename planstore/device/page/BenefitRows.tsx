import {t} from '@app/runtime/i18n/t'
import {StyleSheet, View} from 'react-native'
import {pickByGrade} from '../../core/grades/pickByGrade'
import {useNavigate} from '../../core/navigation'
import {BenefitEntryCard} from '../cards/BenefitEntryCard'
import {InspectionReportCard} from '../cards/InspectionReportCard'
import {SecurityReportCard} from '../cards/SecurityReportCard'
import {ShapeRecognitionCard} from '../cards/ShapeRecognitionCard'
import {GuideTarget} from '../guide/GuideTarget'
import {
  type BenefitEntry,
  type BenefitTargetParams,
  getBenefitEntries,
  getDailyImageTarget,
} from '../rules/benefitEntries'
import type {ServiceData} from '../rules/buildServicePage'

interface BenefitRowsProps extends BenefitTargetParams {
  answers: ServiceData
  onClick(elementId: string, more?: object): void
}

/** List of the benefits that the camera's plan includes, each with a link. */
export function BenefitRows(props: BenefitRowsProps) {
  return (
    <View style={styles.list}>
      {getBenefitEntries(props.page).map(entry => {
        const row = <BenefitRow key={entry.name} {...props} entry={entry} />
        // For the report card, the guide highlights only the header, so `SecurityReportCard` wraps that itself.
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
  const go = useNavigate()
  const {device, page} = facts
  const {name, view, image, title, text = '', action, elementId, clickElementId, target} = entry
  const pageImage = pickByGrade(image, page.pageGrade)

  const onPress = () => {
    go(target(facts))
    onClick(clickElementId, name === 'filter' ? buildPlanEventFields(facts, answers) : {})
  }
  if (view === 'shapes')
    return (
      <ShapeRecognitionCard
        deviceInfo={device}
        image={pageImage}
        isOpen={answers.shapeDetectionOpen === true}
        toSetting={() => go(target(facts))}
      />
    )
  const card = {elementId, image: pageImage, title: t(title), onPress}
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
          onPressDailyImg={() => {
            go(getDailyImageTarget(facts))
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

/** Returns additional analytics fields for events about the alert filter and the benefit upgrade. */
export const buildPlanEventFields = ({page}: Pick<BenefitTargetParams, 'page'>, {status}: ServiceData) => ({
  v_is_sharingdevice: String(page.isShare),
  v_service_level: page.currentStrategyForFooter.grade,
  v_service_multicamera: String((status?.deviceInfo.multiViewNum ?? 1) >= 2),
})

const styles = StyleSheet.create({list: {gap: 15, marginTop: 15, paddingHorizontal: 15}})
