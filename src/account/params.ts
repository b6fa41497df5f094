import type { Id } from '@/records/common'
import type { LoginReplyRecord } from '@/records/user'

export type AccountRoutes = {
  Security: { type: 'password' | 'email' | 'phone' }
  Settings: { isAlertClicked?: boolean } | undefined
  DeleteAccount: undefined
  EditProfile: undefined
  PrivacyPolicy: { scrollTo?: 'create_cls_t_and_c' | 'join_cls_t_and_c' } | undefined
}

interface AfterLogin {
  toInfoPage?: boolean
  targetPage?: 'DemoRequest' | 'JoinControlEnterprise'
}

/** What the login pages hand on, to be opened once somebody is in. */
export type LoginParams = AfterLogin & { classroomId?: Id; screenName?: string }

/** The pages that only a signed-out visitor sees. */
export type SignedOutRoutes = {
  StartPage: (AfterLogin & { classroom?: Id; course?: 'classroom' | 'course' }) | undefined
  LoginPage: LoginParams | undefined
  PhoneLogin: LoginParams | undefined
  Signup: AfterLogin & { signUpMode: 'email' | 'phone'; classroom?: Id; course?: 'classroom' | 'course' }
  ForgotPassword: undefined
  ChooseAccount: {
    parentData: LoginReplyRecord
    routeParams?: LoginParams
  }
}
