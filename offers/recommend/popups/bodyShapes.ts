interface BodyShapeCard {
  title?: string
  text: string
  /** Whether to show a sample message. */
  hasSampleMessage?: boolean
  confirm: {label: string; elementId: string}
  cancel?: {elementId: string}
  /** Host page that the confirm button opens. */
  page?: {moduleName: string; enter_from: string}
}

const getElementId = (name: string) => `AddServiceAgentModal_${name}_ab13e1`

/** Content of the popup about body shape recognition, by popup type. */
export const bodyShapeCards: Record<string, BodyShapeCard> = {
  notEnoughRecord: {
    text: 'body_shape_detection_still_no_pics_popup',
    confirm: {label: 'mobile_common_confirm', elementId: getElementId('notEnoughRecord_confirm')},
  },
  enoughRecord: {
    title: 'service_use_body_shape_detection_popup_title',
    text: 'service_use_body_shape_detection_popup_txt',
    hasSampleMessage: true,
    confirm: {label: 'service_use_body_shape_detection_collect_now', elementId: getElementId('enoughRecord_confirm')},
    cancel: {elementId: getElementId('enoughRecord_cancel')},
    page: {moduleName: 'PersonSearch', enter_from: 'agent_enough_record'},
  },
  enoughRecordButNeedChoose: {
    title: 'body_shape_detection_collecting_finished_title',
    text: 'body_shape_detection_collecting_finished_txt',
    confirm: {label: 'homepage_bluetooth_popup_add_button', elementId: getElementId('enoughRecordNeedChoose_confirm')},
    cancel: {elementId: getElementId('enoughRecordNeedChoose_cancel')},
    page: {moduleName: 'PersonBatchAdd', enter_from: 'agent_enough_record_need_choose'},
  },
}
