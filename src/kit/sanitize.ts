import createSanitizer from 'dompurify'

// Forms in a text from outside could ask for what only the app may ask for.
const OPTIONS = {
  USE_PROFILES: { html: true },
  ADD_ATTR: ['_linkdata'],
  FORBID_TAGS: ['style', 'form', 'input', 'button', 'select', 'textarea'],
}

/** The markup without what could act in the app's name. */
export const sanitize = (html: string): string => createSanitizer.sanitize(html, OPTIONS)

/** Keeps pictures from being fetched with the text: their addresses wait in `data-src`. */
export function holdPictures(html: string): string {
  const box = document.createElement('template')
  box.innerHTML = html
  for (const picture of box.content.querySelectorAll('img')) {
    picture.setAttribute('data-src', picture.getAttribute('src') ?? '')
    picture.removeAttribute('src')
    // Without one, screen readers read the address aloud.
    picture.alt ||= ''
  }
  return box.innerHTML
}
