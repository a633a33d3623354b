/** An entry point of an advertisement carries its id: "homeAdv17" is the entry "homeAdv" with the id "17". */
export function splitEnterFrom(enterFrom: string): {v_app_enter_from: string; v_app_enter_from_id: string} {
  const [entry = '', ...ids] = enterFrom.split('Adv')
  return {v_app_enter_from: ids.length ? `${entry}Adv` : entry, v_app_enter_from_id: ids[0] ?? ''}
}
