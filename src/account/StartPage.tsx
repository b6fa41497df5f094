/*
 * Shows the app's name and description and leads to logging in or signing up. A button stores
 * which of the two was meant and opens the WaySheet; the way picked there goes through go, which
 * closes the sheet and moves to the matching page. The route's params travel along, so that the
 * page wanted before signing in can be opened after it.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { manifest } from '@/core/user/manifest'
import { useInstitution } from '@/core/user/me'
import { os } from '@/platform/os'
import { openLink } from '@/platform/links'
import { space, text, touch } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Touchable } from '@/ui/Touchable'
import { PanelButton } from './PanelButton'
import { useUpdateCheck } from './useUpdateCheck'
import { VisitorPage } from './VisitorPage'
import { WaySheet, type Way } from './WaySheet'

/** The first thing that a visitor sees; what a course page wants opened afterwards is handed on from here. */
export function StartPage({ route }: ScreenProps<'StartPage'>) {
  const institution = useInstitution()
  const moves = useMoves()
  // Undefined means that the sheet is closed; the value also tells go which button had opened it.
  const [choosing, choose] = useState<'login' | 'signup'>()
  // The words stay while the sheet fades out.
  const [verb, setVerb] = useState('Login using')
  useUpdateCheck()

  // Sets the words along with the choice, so the sheet opens with the right ones. Closing clears
  // only the choice.
  const start = (what: 'login' | 'signup') => {
    setVerb(what === 'login' ? 'Login using' : 'Signup using')
    choose(what)
  }
  const go = (way: Way) => {
    const { toInfoPage, classroom, course, targetPage } = route.params ?? {}
    // Whatever isn't exactly true, such as a missing value, becomes false.
    const wanted = { toInfoPage: toInfoPage === true, targetPage }
    // This only asks for a new render: choosing keeps its value within this call, so the test on
    // the next line still sees which button was pressed.
    choose(undefined)
    if (choosing === 'signup') moves.goTo('Signup', { ...wanted, signUpMode: way, classroom, course })
    else {
      // The login pages take the same two values under other names than the sign-up page: appLogin
      // reads classroomId as the id and screenName as the kind of what is to be opened.
      const login = { ...wanted, classroomId: classroom, screenName: course }
      moves.goTo(way === 'email' ? 'LoginPage' : 'PhoneLogin', login)
    }
  }

  // An empty webUrl falls back to the domain too, as || is used. Either may come with or without
  // its scheme: it is cut off for display, and the link is opened with https.
  const site = manifest.webUrl || institution.domainName
  return (
    <VisitorPage>
      <View style={styles.words}>
        <Text style={styles.name} accessibilityRole="header">
          {manifest.appName}
        </Text>
        <Text style={styles.about}>{manifest.appDescription}</Text>
      </View>
      <PanelButton title="LOG IN" onPress={() => start('login')} />
      <PanelButton title="SIGN UP" onPress={() => start('signup')} />
      {os === 'android' && manifest.showWebUrlInStartPage && site && (
        <Touchable
          style={styles.site}
          accessibilityRole="link"
          onPress={() => void openLink(`https://${site.replace(/^https?:\/\//, '')}`)}
        >
          <Text style={styles.siteText}>{site.replace(/^https?:\/\//, '')}</Text>
        </Touchable>
      )}
      <WaySheet visible={!!choosing} verb={verb} onPick={go} onClose={() => choose(undefined)} />
    </VisitorPage>
  )
}

const styles = StyleSheet.create({
  words: { flexGrow: 1, minHeight: 200, gap: space.m, justifyContent: 'center' },
  name: { fontSize: 34, lineHeight: 42, fontWeight: '700', color: '#fff' },
  about: { ...text.body, fontSize: 17, lineHeight: 25, color: '#fff' },
  site: { minHeight: touch, alignItems: 'center', justifyContent: 'center' },
  siteText: { ...text.small, fontSize: 15, color: '#fff' },
})
