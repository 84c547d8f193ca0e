import type { Held } from '@/lib/shape'

/** The chosen entry has a style of its own unless merchants set an empty text or 0. */
export const isOn = (style: unknown = true) => !['', '0', 'false'].includes(String(style))

/** What merchants set for a row of tabs. */
export const tabSettings = {
  /** 1 a line below, 2 larger letters, 3 a pill, 4 larger letters in the middle, 5 a pill in a capsule. */
  styleMode: 1,
  lineColor: '',
  activeColor: '',
  inactiveColor: '',
  /** The chosen tab is bold. */
  actFontStyle: (style: unknown) => isOn(style) && style !== 'normal',
  /** Of the pill, in the styles 3 and 5. */
  bgColor: '',
  /** Of the capsule, in style 5. */
  alignBgColor: '',
  tabBgColor: '',
  /** 2 lets the row scroll. */
  silder: 1,
}

const MARK = { 1: 'line', 2: 'bigSize', 3: 'round', 4: 'bigSize', 5: 'round' } as const

/** Dresses a `KitTabStrip` as the merchant wants it. */
export function tabLook({ styleMode, silder, tabBgColor, actFontStyle, ...colors }: Held<typeof tabSettings>) {
  const mark = MARK[styleMode as keyof typeof MARK] ?? 'line'
  return {
    mark,
    centred: styleMode === 4 || styleMode === 5,
    scrollable: silder === 2,
    style: {
      '--tab-strip': tabBgColor,
      '--tab-weight': actFontStyle ? 600 : 400,
      '--tab-mark': mark === 'round' ? colors.bgColor : colors.lineColor,
      '--tab-active': mark === 'line' ? 'var(--text)' : colors.activeColor || (styleMode === 3 ? '#fff' : undefined),
      '--tab-text': mark === 'round' ? colors.inactiveColor : undefined,
      '--tab-row': styleMode === 5 ? colors.alignBgColor : undefined,
    },
  }
}
