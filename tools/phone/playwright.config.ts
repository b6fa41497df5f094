import { defineConfig } from '@playwright/test'
import type { Os } from './app'

export default defineConfig<object, { os: Os }>({
  fullyParallel: true,
  // Each phone keeps one core busy.
  workers: '100%',
  forbidOnly: !!process.env.CI,
  reporter: 'list',
  outputDir: '../../dist/phone',
  // Also ends a phone that hangs.
  globalTimeout: 600_000,
  projects: [
    { name: 'android', use: { os: 'android' } },
    { name: 'ios', use: { os: 'ios' } },
  ],
})
