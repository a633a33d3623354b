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
import type {ServiceData, ServicePage} from '../rules/buildServicePage'

interface BenefitRowsProps extends BenefitTargetParams {
  serviceData: ServiceData
  onClick(elementId: string, more?: object): void
}

/** List of the benefits that the camera's plan includes, each with a link. */
export function BenefitRows(props: BenefitRowsProps) {
  return (
    <View style={styles.list}>
      {getBenefitEntries(props.page).map(entry => {
        const row = <BenefitRow key={entry.name} {...props} entry={entry} />
        // For the report card, the guide highlights only the header, so `SecurityReportCard` wraps that itself.
        if (!entry.guide || entry.view === 'report') return row
        return (
          <GuideTarget key={entry.name} name={entry.guide}>
            {row}
          </GuideTarget>
        )
      })}
    </View>
  )
}

function BenefitRow({entry, device, page, enterFrom, serviceData, onClick}: BenefitRowsProps & {entry: BenefitEntry}) {
  const go = useNavigate()
  const image = pickByGrade(entry.image, page.pageGrade)
  const targetParams = {device, page, enterFrom}
  const openTarget = () => go(entry.target(targetParams))
  if (entry.view === 'shapes')
    return (
      <ShapeRecognitionCard
        deviceInfo={device}
        image={image}
        isOpen={serviceData.shapeDetectionOpen === true}
        toSetting={openTarget}
      />
    )

  const {view, title, text = '', action, elementId, clickElementId, tracksPlan} = entry
  function onPress() {
    openTarget()
    onClick(clickElementId, tracksPlan ? buildPlanEventFields(page, serviceData) : {})
  }
  const card = {elementId, image, title: t(title), onPress}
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
          counts={serviceData.staticData}
          dailyImg={serviceData.staticImg}
          onPressDailyImg={() => {
            go(getDailyImageTarget(targetParams))
            onClick('vDeviceServiceManagement_ViewDailyQuickReview')
          }}
        />
      )
    case 'inspection':
      return (
        <InspectionReportCard
          {...card}
          describe={t(text)}
          inspectionData={serviceData.inspectionData}
          deviceInfo={device}
        />
      )
    default:
      return <BenefitEntryCard {...card} describe={t(text)} buttonText={action && t(action)} />
  }
}

/** Returns the analytics fields that describe a camera's plan. */
export const buildPlanEventFields = (page: ServicePage, {status}: ServiceData) => ({
  v_is_sharingdevice: String(page.isShare),
  v_service_level: page.currentStrategyForFooter.grade,
  v_service_multicamera: String((status?.deviceInfo.multiViewNum ?? 1) >= 2),
})

const styles = StyleSheet.create({list: {gap: 15, marginTop: 15, paddingHorizontal: 15}})
