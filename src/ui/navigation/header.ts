import { HeaderBackButton } from '@react-navigation/elements'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { createElement } from 'react'
import { variables } from '@/core/common/theme'
import { isWeb } from '@/platform/os'
import { touch } from '@/ui/design'

// In browsers, the arrow alone would take a press.
const back = {
  width: touch,
  height: touch,
  marginVertical: 0,
  marginHorizontal: 4,
  justifyContent: 'center',
} as const
const headerLeft: NativeStackNavigationOptions['headerLeft'] = (given) =>
  given.canGoBack && createElement(HeaderBackButton, { ...given, style: back })

/** The header that the pages of a signed-in user share. */
export const stackHeaderOptions: NativeStackNavigationOptions = {
  // As high as the bars that pages draw themselves, and as Android's.
  headerStyle: { backgroundColor: variables.primaryColor, ...(isWeb ? { height: 56 } : {}) },
  headerTintColor: '#fff',
  // Thinner letters are too faint on this colour.
  headerTitleStyle: { fontSize: 19, fontWeight: 'bold', ...(isWeb ? { fontFamily: 'System' } : {}) },
  headerBackButtonDisplayMode: 'minimal',
  ...(isWeb ? { headerLeft } : {}),
  contentStyle: { backgroundColor: '#fff' },
}
