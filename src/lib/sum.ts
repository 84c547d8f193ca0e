/** What the entries of a list come to. */
export const sum = <Entry>(list: readonly Entry[], amount: (entry: Entry) => number) => list.reduce((total, entry) => total + amount(entry), 0)
