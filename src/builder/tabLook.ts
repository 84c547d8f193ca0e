/** What merchants set for a row of tabs. */
export interface TabValues {
  /** 1 a line below, 2 larger letters, 3 a pill, 4 larger letters in the middle, 5 a pill in a capsule. */
  styleMode?: number
  lineColor?: string
  activeColor?: string
  inactiveColor?: string
  /** Empty or 0 keeps the chosen tab from being bold. */
  actFontStyle?: string | number
  /** Of the pill, in the styles 3 and 5. */
  bgColor?: string
  /** Of the capsule, in style 5. */
  alignBgColor?: string
  tabBgColor?: string
  /** 2 lets the row scroll. */
  silder?: number
}

const MARK = { 1: 'line', 2: 'bigSize', 3: 'round', 4: 'bigSize', 5: 'round' } as const

/** Dresses a `KitTabStrip` as the merchant wants it. */
export function tabLook({ styleMode = 1, silder, tabBgColor, actFontStyle = 'bold', ...colors }: TabValues) {
  const mark = MARK[styleMode as keyof typeof MARK] ?? 'line'
  return {
    mark,
    centred: styleMode === 4 || styleMode === 5,
    scrollable: silder === 2,
    style: {
      '--tab-strip': tabBgColor,
      '--tab-weight': !actFontStyle || actFontStyle === 'normal' ? 400 : 600,
      '--tab-mark': mark === 'round' ? colors.bgColor : colors.lineColor,
      '--tab-active': mark === 'line' ? 'var(--text)' : colors.activeColor || (styleMode === 3 ? '#fff' : undefined),
      '--tab-text': mark === 'round' ? colors.inactiveColor : undefined,
      '--tab-row': styleMode === 5 ? colors.alignBgColor : undefined,
    },
  }
}
