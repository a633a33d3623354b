export const sliderCardStyle = {paddingTop: 10, paddingBottom: 20}
