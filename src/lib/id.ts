/** An id as the gateway gives it; numbers and their texts name the same thing. */
export type Id = string | number
