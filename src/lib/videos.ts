/** Nobody hears what they can't see. Gives the videos that played. */
export function pauseVideos(place: ParentNode) {
  const playing = [...place.querySelectorAll('video')].filter(({ paused }) => !paused)
  playing.forEach(video => video.pause())
  return playing
}
