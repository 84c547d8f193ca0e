import { tellableQuery } from '@/lib/tellable'
import { entryQuery, makeQuery, type Query } from './query'

/** A page's address as others may read it: it says what the page shows, and nothing that logs somebody in or is worth money. */
export const tellableUrl = ({ path, query }: { path: string, query: Query }) => path + makeQuery(tellableQuery(entryQuery(query)))
