/*
 * Ties route names to the screens behind them, in one table for the account pages and one for the
 * signed-out pages. A screen's module is imported when its load is called, and the named export is
 * picked from it, so renaming a screen has to be followed here.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { AccountRoutes, SignedOutRoutes } from './params'

/**
 * Security and Settings get their title here because they pass none to Screen; DeleteAccount and
 * EditProfile pass their own.
 */
export const accountRoutes = defineRoutes<AccountRoutes>({
  Security: { load: () => import('./settings/Security').then((m) => m.Security), title: 'Security' },
  Settings: { load: () => import('./settings/Settings').then((m) => m.Settings), title: 'Settings' },
  DeleteAccount: { load: () => import('./settings/DeleteAccount').then((m) => m.DeleteAccount) },
  EditProfile: { load: () => import('./settings/EditProfile').then((m) => m.EditProfile) },
  PrivacyPolicy: { load: () => import('./policies/PrivacyPolicy').then((m) => m.PrivacyPolicy) },
})

export const signedOutRoutes = defineRoutes<SignedOutRoutes>({
  StartPage: { load: () => import('./StartPage').then((m) => m.StartPage) },
  LoginPage: { load: () => import('./LoginPage').then((m) => m.LoginPage) },
  PhoneLogin: { load: () => import('./PhoneLogin').then((m) => m.PhoneLogin) },
  Signup: { load: () => import('./signup/SignupPage').then((m) => m.SignupPage) },
  ForgotPassword: { load: () => import('./reset/ForgotPassword').then((m) => m.ForgotPassword) },
  ChooseAccount: { load: () => import('./ChooseAccount').then((m) => m.ChooseAccount) },
})
