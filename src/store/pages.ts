/** The shape of a page of a list, by the shape of its rows. */
export const pageOf = <Row>(row: Row) => ({ list: [row], total: Number, totalSize: Number })
