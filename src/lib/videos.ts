/** Nobody hears what they can't see. */
export const pauseVideos = (place: ParentNode) => place.querySelectorAll('video').forEach(video => video.pause())
