/** The query of the page's address; phones have none. */
export const pageQuery = new URLSearchParams()
