/** Padding of a card that contains a slider. */
export const sliderCard = {paddingTop: 10, paddingBottom: 20}
