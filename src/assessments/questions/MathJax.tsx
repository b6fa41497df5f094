import { StyleSheet, Text, View } from 'react-native'
import { colors, radius, space, text } from '@/ui/design'
import { AssessmentClickableText } from './AssessmentClickableText'

const formula = /\$(?!\s).{0,3000}?\S\$/

interface Props {
  html?: string
  /** Shows the text in any case, and without its heading. */
  isFromQuestionsPage?: boolean
}

/** Shows under a field how the formulas that are typed into it will look. */
export function MathJax({ html = '', isFromQuestionsPage = false }: Props) {
  if (!isFromQuestionsPage && !formula.test(html)) return null
  return (
    <View style={!isFromQuestionsPage && styles.preview}>
      {!isFromQuestionsPage && <Text style={text.note}>Preview</Text>}
      <AssessmentClickableText text={html} />
    </View>
  )
}

const styles = StyleSheet.create({
  preview: { gap: 2, padding: space.m, borderRadius: radius.m, backgroundColor: colors.ground },
})
