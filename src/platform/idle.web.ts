const ask = window.requestIdleCallback as typeof window.requestIdleCallback | undefined

// Lists draw their further rows once the page is idle. A busy one never is, so they wait no longer than this.
if (ask) window.requestIdleCallback = (run, options) => ask.call(window, run, { timeout: 100, ...options })
