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
  StartPage: notBuilt,
  LoginPage: notBuilt,
  PhoneLogin: notBuilt,
  Signup: notBuilt,
  ForgotPassword: notBuilt,
  ChooseAccount: notBuilt,
})
