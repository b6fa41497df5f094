/*
 * Puts together the blocks of the terms page and shows them above the contact section. The
 * enterprise id selects between the platform's texts and the institution's, while the code of
 * conduct and the pricing policy appear in both. A route parameter can name a section to scroll
 * to, which happens once that heading has been laid out.
 */
import { useRef } from 'react'
import type { LayoutChangeEvent, ScrollView } from 'react-native'
import { useInstitution } from '@/core/user/me'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { ContactUs } from './ContactUs'
import { privacyAndTerms, refundsAndShipping } from './institution'
import { aboutThePlatform, platformRefunds, platformTerms } from './platform'
import { Policy } from './Policy'
import { codeOfConduct, pricingPolicy } from './shared'

/** The platform's own terms, or those of the institution that the build belongs to. */
export function PrivacyPolicy({ route }: ScreenProps<'PrivacyPolicy'>) {
  const { enterpriseID, name = '', welcomePage } = useInstitution()
  const scroll = useRef<ScrollView>(null)
  // Left undefined when the page is opened without a target; no anchor equals it then, and the
  // page stays at the top.
  const wanted = route.params?.scrollTo
  // The position is known only after layout, so scrolling starts from the layout event. Its y
  // counts from the parent view, and Policy adds no view around its blocks that would shift it.
  const onAnchor = (anchor: string, { nativeEvent }: LayoutChangeEvent) => {
    if (anchor === wanted) scroll.current?.scrollTo({ x: 0, y: nativeEvent.layout.y, animated: true })
  }
  if (enterpriseID === 'TAVRIN') {
    return (
      <Screen scroll scrollRef={scroll} title="Terms and Policies">
        <Policy
          onAnchor={onAnchor}
          blocks={[
            ...aboutThePlatform,
            ...codeOfConduct(name),
            ...platformTerms,
            ...pricingPolicy(name),
            ...platformRefunds,
          ]}
        />
        <ContactUs />
      </Screen>
    )
  }
  // Without this section the heading and the description are drawn as empty texts, and the other
  // blocks follow as usual.
  const { title = '', description = '' } = welcomePage?.whyUsSection ?? {}
  return (
    <Screen scroll title="Terms and Policies">
      <Policy
        blocks={[
          { heading: title },
          description,
          ...codeOfConduct(name),
          ...privacyAndTerms(name),
          ...pricingPolicy(name),
          ...refundsAndShipping,
        ]}
      />
      <ContactUs />
    </Screen>
  )
}
