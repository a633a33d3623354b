import {HERE} from '../here'

/** Sample product, with the data for its detail screen and its video. */
export interface Product {
  id: number | string
  showType?: string
  videoUrl: string
  image: string
  width: number
  height: number
  mainTitle: string
  subTitle: string
  detailSwitch?: number
  shareSwitch: number
  enjoyNum: number
  enjoyFlag: 0 | 1
}

const sizes = {portrait: [1080, 1920], landscape: [1920, 1080], square: [1080, 1080], slide: [750, 900]} as const
type Shape = keyof typeof sizes

const pictureOf = (name: string, shape: Shape = 'landscape') =>
  `${HERE}/webfrontstatic/showcase/${name}_${sizes[shape].join('x')}.png`

/** Creates a sample product. `film` is the name of one of the videos on the image server. */
function product(
  id: Product['id'],
  mainTitle: string,
  subTitle: string,
  {film, shape = 'portrait', picture, ...more}: {film?: string; shape?: Shape; picture: string} & Partial<Product>,
): Product {
  const [width, height] = sizes[shape]
  return {
    id,
    mainTitle,
    subTitle,
    videoUrl: film ? `${HERE}/webfrontstatic/showcase/${id}-${film}.mp4` : '',
    image: pictureOf(picture, shape),
    width,
    height,
    shareSwitch: 1,
    enjoyNum: 10 + Number(id) * 3,
    enjoyFlag: 0,
    ...more,
  }
}

const furtherCameras = Array.from({length: 23}, (_, at) => {
  const shape = (['portrait', 'landscape', 'square'] as const)[at % 3] as Shape
  const film = shape === 'square' ? undefined : shape
  return product(210 + at, `Camera ${at + 2}`, 'Sees what matters, by day and by night.', {
    film,
    shape,
    picture: 'camera',
  })
})

/** All products in the showcase. */
export const products: readonly Product[] = [
  product(201, 'Door camera', 'See who is there, and answer from anywhere.', {
    film: 'portrait',
    picture: 'door-camera',
    enjoyNum: 1249,
  }),
  product(202, 'Four-channel recorder', 'Keeps four cameras in view, and a month on its disk.', {
    film: 'landscape',
    shape: 'landscape',
    picture: 'recorder',
    detailSwitch: 2,
  }),
  product(203, 'Climate sensor', 'Knows when to open the window.', {
    film: 'landscape',
    shape: 'square',
    picture: 'thermometer',
    showType: 'picture',
  }),
  product(204, 'Door sensor', 'Tells when a door opens.', {
    shape: 'landscape',
    picture: 'door',
    showType: 'video',
    videoUrl: '   ',
  }),
  product(205, 'Colour lamp', 'Sixteen million moods.', {film: 'short', picture: 'lamp', enjoyNum: 0}),
  product(206, 'Robot', 'Cleans while you are out, and is back at its dock when you come home.', {
    film: 'long',
    shape: 'landscape',
    picture: 'robot',
  }),
  product(207, 'Siren', 'Loud enough for the whole street.', {film: 'missing', shape: 'landscape', picture: 'siren'}),
  product(208, 'Gateway', 'Brings everything together.', {film: 'landscape', shape: 'landscape', picture: 'gateway'}),
  product('209', 'Plain camera', 'Does one thing well.', {
    film: 'portrait',
    picture: 'camera',
    shareSwitch: 0,
    enjoyNum: 999,
    enjoyFlag: 1,
  }),
  ...furtherCameras,
]

const isAroundTheHouse = ({id}: Product) => Number(id) >= 202 && Number(id) <= 208

/** Product categories, in the order of their tabs. */
export const categories = [
  {id: 11, tabName: 'Cameras', products: products.filter(each => !isAroundTheHouse(each)), total: '25'},
  {id: 12, tabName: 'Around the house', products: products.filter(isAroundTheHouse), total: 7},
  {id: 13, tabName: 'Coming soon'},
]

export const banners = [
  {
    productId: 201,
    image: pictureOf('door-camera-banner', 'slide'),
    height: 900,
    mainTitle: 'Somebody at the door?',
    subTitle: 'Answer from anywhere',
    buttonText: 'Look closer',
    buttonColor: 'dark',
    detailSwitch: 1,
    showType: 'video',
    videoUrl: products[0]?.videoUrl,
  },
  {
    productId: 202,
    image: pictureOf('recorder-banner', 'slide'),
    height: 600,
    mainTitle: 'Four at a glance',
    productMainTitle: products[1]?.mainTitle,
    productSubTitle: products[1]?.subTitle,
    detailSwitch: 3,
    showType: 'video',
    videoUrl: products[1]?.videoUrl,
  },
  {image: pictureOf('home-banner', 'slide'), height: 600, mainTitle: 'A home that looks after itself', detailSwitch: 1},
  {productId: 205, image: pictureOf('lamp-banner', 'slide'), height: 600, detailSwitch: 1},
]

const block = (type: string, style: string, mainTitle: string, more: object = {}) => ({
  type,
  style,
  mainTitle,
  pic: pictureOf('door-camera', 'landscape'),
  ...more,
})

/** Content below the video on the door camera's screen: every type of block, an unknown one and a broken entry. */
export const blocks = [
  block('card', 'left', 'Made for the door', {
    subTitle: 'Wide and tall',
    content: 'From the parcel on the mat to the visitor’s face.',
  }),
  block('embeddedTemplate', 'leftLight', 'By day', {subTitle: 'Sharp in the sun'}),
  block('embeddedTemplate', 'leftDark', 'At dusk', {content: 'Colours stay as they are.'}),
  block('embeddedTemplate', 'centerLight', 'At night', {subTitle: 'Its own light'}),
  block('embeddedTemplate', 'centerDark', 'In the rain', {content: 'Built for the weather.'}),
  block('hologram', 'left', 'Not for this app'),
  null,
  block('card', 'center', 'In the box', {content: 'Camera, mount, four screws.', pic: ''}),
]
