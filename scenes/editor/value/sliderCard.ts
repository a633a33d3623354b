/** Around a slider that fills a card. */
export const sliderCard = {paddingTop: 10, paddingBottom: 20}
