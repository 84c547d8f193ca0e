/** The template versions that builds are made from, oldest first. */
export const TEMPLATE_VERSIONS = ['1.2.5', '1.2.8', '1.3.1', '1.3.5', '1.4.2', '1.4.3', '1.4.4'] as const

export type TemplateVersion = (typeof TEMPLATE_VERSIONS)[number]
