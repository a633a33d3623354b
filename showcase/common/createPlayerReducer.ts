import type {VideoSize} from '@app/ui/Video'

/** Playback state of a video on a card, on the product screen or in the feed. Times are in seconds. */
export interface PlayerState {
  playing: boolean
  /** Whether the video is shown instead of its cover. */
  shown: boolean
  /** Whether the loading indicator is shown. */
  busy: boolean
  failed: boolean
  /** Whether the player has failed while preloading. It is then unmounted, and playing mounts a new one. */
  needsNewPlayer?: boolean | undefined
  muted: boolean
  /** Whether the user is dragging the seek bar. */
  sliding: boolean
  position: number
  /** Like `position`, but stays at the end when the seek bar returns to 0. */
  reached: number
  /** 0 until the video has loaded. */
  duration: number
  /** Size of the video itself in pixels, or 16 by 9 while it is unknown. */
  size: VideoSize
  /** Time actually watched, without pauses and jumps. */
  watched: number

  // A seek uses these three fields: `startAt` keeps the position until the video has loaded, `seekCommand` sends the
  // player there, and while `pendingSeek` is set, progress events from before the seek are ignored.
  startAt?: number | undefined
  /** Each new object is a new command, even with the same values. */
  seekCommand?: {position: number; delayMs?: number} | undefined
  pendingSeek?: {position: number; by: 'resume' | 'slider'} | undefined
}

export interface PlayerConfig {
  /** Whether the cover returns at the end. */
  hasCover: boolean
  playsAfterSlide: boolean
  mutesAtEnd: boolean
  /** Longest step between two progress events, in seconds. Anything longer is a jump and doesn't count as watched. */
  longestStep: number
}
export const cardPlayerConfig: PlayerConfig = {hasCover: true, playsAfterSlide: true, mutesAtEnd: false, longestStep: 2}
export const pagePlayerConfig: PlayerConfig = {
  hasCover: true,
  playsAfterSlide: false,
  mutesAtEnd: true,
  longestStep: Number.POSITIVE_INFINITY,
}
/** Doesn't mute the video at the end, because the feed has no button to unmute it. */
export const feedPlayerConfig: PlayerConfig = {
  hasCover: false,
  playsAfterSlide: true,
  mutesAtEnd: false,
  longestStep: Number.POSITIVE_INFINITY,
}

export type PlayerAction =
  | {type: 'play' | 'pause' | 'loadStart' | 'ended' | 'failed'}
  /** Stops the video, rewinds it and shows its cover, if it has one. */
  | {type: 'rewind'}
  /** Plays from the start with a new player after a failure. */
  | {type: 'retry'}
  | {type: 'mute'; muted: boolean}
  /** Seeks to the position handed over by another screen. */
  | {type: 'goTo'; time: number}
  | {type: 'buffering'; busy: boolean}
  | {type: 'loaded'; duration: number; size: VideoSize}
  | {type: 'progress'; time: number}
  /** The user drags the seek bar, or lets go of it at the end. `part` is the position from 0 to 1. */
  | {type: 'slide' | 'slideEnd'; part: number}
  /** Sent half a second after a drag, to stop ignoring progress events. */
  | {type: 'seekSettled'}
  /** Sets the watched time to 0, because it was reported or a new view begins. */
  | {type: 'resetWatched'}
  /** The player was unmounted. The next one resumes at the same position, and plays if this one did. */
  | {type: 'unmounted'}

export const initialPlayerState: PlayerState = {
  playing: false,
  shown: false,
  busy: false,
  failed: false,
  muted: true,
  sliding: false,
  position: 0,
  reached: 0,
  duration: 0,
  size: {width: 16, height: 9},
  watched: 0,
}

/** How far from the requested position a player may continue after a seek, in seconds. */
const RESUME_TOLERANCE = 0.3
const SLIDER_TOLERANCE = 0.5

/** How long after its end a video is rewound, in milliseconds. */
const REWIND_DELAY_MS = 100

const toPositionFields = (time: number) => ({position: time, reached: time})

const seekTo = (time: number, by: 'resume' | 'slider'): Partial<PlayerState> => ({
  ...toPositionFields(time),
  seekCommand: {position: time},
  pendingSeek: {position: time, by},
})

/** Whether a progress event is from before the seek in progress. */
function isOutdated(time: number, pendingSeek: PlayerState['pendingSeek']): boolean {
  if (!pendingSeek) return false
  const {position, by} = pendingSeek
  // A new player reports positions from 0 until it has resumed. After a drag, outdated ones may also be later.
  if (by === 'resume') return time < position - RESUME_TOLERANCE
  return Math.abs(time - position) >= SLIDER_TOLERANCE
}

/** Returns how much was watched since the last progress event. Pauses and jumps don't count. */
function getWatchedStep({playing, position}: PlayerState, time: number, longestStep: number): number {
  const step = time - position
  const isWatched = playing && step > 0 && step <= longestStep
  return isWatched ? step : 0
}

export function createPlayerReducer(config: PlayerConfig) {
  return (player: PlayerState, event: PlayerAction): PlayerState => {
    switch (event.type) {
      case 'play':
        return {
          ...player,
          playing: true,
          failed: false,
          shown: true,
          // Show the loading indicator until the video moves, unless it has loaded and is already visible.
          busy: player.busy || !player.shown || player.duration === 0,
        }
      case 'pause':
        return {...player, playing: false, busy: false}
      case 'rewind':
        return {
          ...player,
          ...toPositionFields(0),
          playing: false,
          shown: !config.hasCover,
          busy: false,
          sliding: false,
          startAt: undefined,
          pendingSeek: undefined,
          seekCommand: {position: 0},
        }
      case 'retry':
        return {
          ...player,
          ...toPositionFields(0),
          playing: true,
          shown: true,
          busy: true,
          failed: false,
          duration: 0,
          startAt: undefined,
          pendingSeek: undefined,
          seekCommand: undefined,
        }
      case 'mute':
        return {...player, muted: event.muted}
      case 'goTo':
        if (player.duration > 0) return {...player, ...seekTo(event.time, 'resume'), shown: true}
        return {...player, ...toPositionFields(event.time), startAt: event.time}
      case 'loadStart':
        return {...player, busy: player.playing}
      case 'buffering':
        return {...player, busy: event.busy && player.playing}
      case 'loaded': {
        const duration = Number.isFinite(event.duration) ? event.duration : 0
        const hasSize = event.size.width > 0 && event.size.height > 0
        const size = hasSize ? event.size : player.size
        const loaded = {
          ...player,
          duration,
          size,
          busy: false,
          failed: false,
          needsNewPlayer: false,
          startAt: undefined,
        }
        if (!player.startAt) return loaded
        return {...loaded, ...seekTo(player.startAt, 'resume'), shown: true}
      }
      case 'progress': {
        const time = Math.max(0, event.time)
        if (player.sliding || isOutdated(time, player.pendingSeek)) return player
        const hasMoved = time !== 0
        return {
          ...player,
          position: time,
          // After the end, the player still sends progress events from 0. They must not change `reached`.
          reached: player.playing ? time : player.reached,
          pendingSeek: undefined,
          busy: player.busy && !hasMoved,
          watched: player.watched + getWatchedStep(player, time, config.longestStep),
        }
      }
      case 'slide':
        return {...player, ...toPositionFields(event.part * player.duration), sliding: true}
      case 'slideEnd':
        // Ignore the end of the drag if the video has ended or failed during the drag.
        if (!player.sliding) return player
        return {
          ...player,
          ...seekTo(event.part * player.duration, 'slider'),
          sliding: false,
          playing: player.playing || config.playsAfterSlide,
        }
      case 'seekSettled':
        return player.pendingSeek?.by === 'slider' ? {...player, pendingSeek: undefined} : player
      case 'ended':
        return {
          ...player,
          playing: false,
          shown: !config.hasCover,
          busy: false,
          sliding: false,
          muted: player.muted || config.mutesAtEnd,
          position: 0,
          reached: player.duration,
          pendingSeek: undefined,
          seekCommand: {position: 0, delayMs: REWIND_DELAY_MS},
        }
      case 'failed':
        // Show no error for a video that was only preloading. When one video fails, iOS reports a failure for all
        // preloading ones, too.
        if (!player.playing) return {...player, needsNewPlayer: true}
        return {...player, playing: false, busy: false, sliding: false, failed: true, pendingSeek: undefined}
      case 'unmounted':
        return {
          ...player,
          busy: player.playing,
          sliding: false,
          shown: player.playing || !config.hasCover,
          duration: 0,
          // A video behind its cover has no position to resume at, but may have been told where to start.
          startAt: player.shown ? player.position : player.startAt,
          pendingSeek: undefined,
          seekCommand: undefined,
        }
      case 'resetWatched':
        return {...player, watched: 0}
    }
  }
}
