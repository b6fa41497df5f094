import { lazy, Suspense, useMemo } from 'react'
import { StyleSheet, Text, useWindowDimensions } from 'react-native'
import { arriving } from '@/platform/arriving'
import type { TextPiece } from '@/platform/formulaText/FormulaText'
import { openLink } from '@/platform/links'
import { os } from '@/platform/os'
import { colors, text as type } from '@/ui/design'
import { textPieces } from './textPieces'

const open = async (link: string) =>
  void (await openLink(/^[a-z]+:\/\//i.test(link) ? link : `https://${link}`))

const FormulaText = lazy(() =>
  arriving(() => import('@/platform/formulas')).then((m) => ({ default: m.FormulaText })),
)

type Pieces = { pieces: readonly TextPiece[] }

/** Until the typesetter is there, a formula reads as it was typed. */
const Plain = ({ pieces }: Pieces) => (
  <Text style={type.body}>
    {pieces.map(({ text, kind }, at) =>
      kind === 'link' ? (
        <Text key={at} style={styles.link} onPress={() => void open(text)} accessibilityRole="link">
          {text}
        </Text>
      ) : kind === 'formula' ? (
        `$${text}$`
      ) : (
        text
      ),
    )}
  </Text>
)

/** A text of an assessment: its links can be tapped, its formulas are typeset. */
export function AssessmentClickableText({ text = '' }: { text?: string }) {
  const pieces = useMemo(() => textPieces(text), [text])
  const { fontScale } = useWindowDimensions()
  // On iPhones a web view doesn't follow the size of the phone's letters by itself.
  const scale = os === 'ios' ? fontScale : 1
  if (!pieces.length) return null
  if (!pieces.some(({ kind }) => kind === 'formula')) return <Plain pieces={pieces} />
  return (
    <Suspense fallback={<Plain pieces={pieces} />}>
      <FormulaText
        pieces={pieces}
        size={16 * scale}
        lineHeight={22 * scale}
        color={colors.ink}
        linkColor={linkColor}
        onLink={open}
        dom={page}
      />
    </Suspense>
  )
}

/** The web view is as high as its text, and leaves it to the page around it to scroll. */
const page = {
  matchContents: true,
  scrollEnabled: false,
  nestedScrollEnabled: false,
  // It would keep the width that it had before the phone was turned.
  containerStyle: { width: '100%' },
}
const linkColor = '#0000EE'
const styles = StyleSheet.create({
  link: { color: linkColor, fontWeight: '500' },
})
