/**
 * Read once as the module loads; later address changes don't reach it.
 */
export const pageQuery = new URLSearchParams(window.location.search)
