const isPicture = (target: unknown) => target instanceof HTMLImageElement

/**
 * Browsers put a mark of their own where a picture is missing. One without a name to show instead leaves its room empty.
 * All are tried again when the phone is online.
 */
export function watchPictures() {
  document.addEventListener('error', ({ target }) => { if (isPicture(target) && !target.alt) target.style.visibility = 'hidden' }, true)
  document.addEventListener('load', ({ target }) => { if (isPicture(target)) target.style.visibility = '' }, true)
  addEventListener('online', () => {
    for (const picture of document.images) if (picture.src && picture.complete && !picture.naturalWidth) picture.setAttribute('src', picture.src)
  })
}
