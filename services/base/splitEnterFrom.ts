/** Splits the ID off the entry point of an advertisement: "homeAdv17" becomes "homeAdv" and "17". */
export function splitEnterFrom(enterFrom: string): {v_app_enter_from: string; v_app_enter_from_id: string} {
  const [entry = '', id] = enterFrom.split('Adv')
  if (id === undefined) return {v_app_enter_from: entry, v_app_enter_from_id: ''}
  return {v_app_enter_from: `${entry}Adv`, v_app_enter_from_id: id}
}
