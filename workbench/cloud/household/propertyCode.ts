/** Codes of device events, states and actions that are numbers. Others are words, such as "brightness". */
export const PropertyCode = {
  Power: '11900',
  PrivacyMode: '13100',
  HomeMode: '15200',
  Temperature: '16000',
  Humidity: '16100',
  DoorOpen: '16300',
  Siren: '25500',
  PersonDetected: '312600:0',
} as const
