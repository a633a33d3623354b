/** Splits the ID off the entry point of an advertisement: "homeAdv17" becomes "homeAdv" and "17". */
export function splitEnterFrom(enterFrom: string): {v_app_enter_from: string; v_app_enter_from_id: string} {
  const [entry = '', ...ids] = enterFrom.split('Adv')
  return {v_app_enter_from: ids.length ? `${entry}Adv` : entry, v_app_enter_from_id: ids[0] ?? ''}
}
