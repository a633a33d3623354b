import {type ScreenFields, sendScreenRecord} from './screenRecord'

/** Sends the record of a load that the screen measured itself. */
export const sendPerfMonitorLog = (fields: ScreenFields): Promise<void> =>
  sendScreenRecord({f_data_type: 'custom'}, fields, {f_render_total: 0})
