const { execFileSync } = require('node:child_process')

const find = (name) => {
  try {
    return execFileSync('which', [name], { encoding: 'utf8' }).trim()
  } catch {
    return undefined
  }
}

/** The browser for tests; the one without windows starts in half the time. */
exports.findBrowser = () =>
  process.env.CHROMIUM ??
  find('chromium-headless-shell') ??
  find('chromium') ??
  find('chromium-browser') ??
  find('google-chrome')
