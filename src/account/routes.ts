import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { AccountRoutes, SignedOutRoutes } from './params'

export const accountRoutes = defineRoutes<AccountRoutes>({
  Security: notBuilt,
  Settings: notBuilt,
  DeleteAccount: notBuilt,
  EditProfile: notBuilt,
  PrivacyPolicy: notBuilt,
})

export const signedOutRoutes = defineRoutes<SignedOutRoutes>({
  StartPage: { load: () => import('./StartPage').then((m) => m.StartPage) },
  LoginPage: { load: () => import('./LoginPage').then((m) => m.LoginPage) },
  PhoneLogin: { load: () => import('./PhoneLogin').then((m) => m.PhoneLogin) },
  Signup: { load: () => import('./signup/SignupPage').then((m) => m.SignupPage) },
  ForgotPassword: { load: () => import('./reset/ForgotPassword').then((m) => m.ForgotPassword) },
  ChooseAccount: { load: () => import('./ChooseAccount').then((m) => m.ChooseAccount) },
})
