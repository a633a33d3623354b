/** Colors of the four kinds of detected objects. */
export const AIColors = {human: '#FFBA55', pet: '#75ACF4', vehicle: '#69D7BB', parcel: '#B183FB'} as const
