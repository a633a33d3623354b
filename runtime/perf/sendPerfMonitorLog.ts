import {type ScreenFields, sendScreenLoadRecord} from './sendScreenLoadRecord'

/** Sends the record of a load that the screen measured itself. */
export const sendPerfMonitorLog = (fields: ScreenFields): Promise<void> =>
  sendScreenLoadRecord({f_data_type: 'custom', ...fields, f_render_total: 0})
