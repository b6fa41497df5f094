/*
 * Draws the parts of a written answer that are there: text, files, and the staff's note, cut to
 * two lines at first.
 */
import { StyleSheet, Text, View } from 'react-native'
import { AssessmentClickableText } from '@/assessments/questions/AssessmentClickableText'
import type { GivenAnswerRecord } from '@/records/assessment'
import { space, text } from '@/ui/design'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { AttachedFileItem } from './AttachedFileItem'

/** An answer in the student's own words, with its files and what the staff noted. */
export function DescriptiveAnswer({ given: { descriptiveAnswer = {} } }: { given: GivenAnswerRecord }) {
  // A record without a descriptive answer gives an empty object here, so nothing is drawn. The
  // defaults stand in for undefined, not for null.
  const { strAns, files = [], notes } = descriptiveAnswer
  return (
    <>
      {!!strAns && <AssessmentClickableText text={strAns} />}
      {files.length > 0 && (
        <View style={styles.files}>
          {files.map((file) => (
            <View key={file.id} style={styles.file}>
              <AttachedFileItem file={file} />
            </View>
          ))}
        </View>
      )}
      {!!notes && (
        <View style={styles.notes}>
          <Text style={text.strong}>Note: </Text>
          <View style={styles.note}>
            <ViewMoreText text={notes} numberOfLines={2} textStyle={text.small} />
          </View>
        </View>
      )}
    </>
  )
}

/**
 * Four tiles fill a row at 25% each, so the space between them is padding inside that width; a gap
 * would push the fourth down. The negative margin takes the padding back at the outer edges.
 */
const styles = StyleSheet.create({
  files: { flexDirection: 'row', flexWrap: 'wrap', margin: -space.xs },
  file: { width: '25%', padding: space.xs },
  notes: { flexDirection: 'row' },
  note: { flex: 1, paddingTop: 1 },
})
