import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { alphabets } from '@/assessments/questions/alphabets'
import { exampleExcelImage } from '@/images'
import { colors, radius, space, text } from '@/ui/design'
import { Screen } from '@/ui/Screen'
import { SkeletonComponent } from '@/ui/SkeletonComponent'
import { Touchable } from '@/ui/Touchable'
import { useMoves } from '@/ui/navigation/useMoves'

interface Sample {
  question: string
  options?: string[]
  answer?: string
  score: number
}

/** The same as in the picture of the spreadsheet. */
const samples: Sample[] = [
  {
    question: 'Which planet is called the red planet?',
    options: ['Venus', 'Mars', 'Jupiter'],
    answer: 'Mars',
    score: 10,
  },
  { question: 'How many continents are there?', options: ['5', '6', '7'], answer: '7', score: 10 },
  {
    question: 'Which gas do plants take in from the air?',
    options: ['Oxygen', 'Nitrogen', 'Carbon dioxide'],
    answer: 'Carbon dioxide',
    score: 20,
  },
  { question: 'Why does the moon seem to change its shape?', score: 30 },
  { question: 'Describe how rain is formed.', score: 30 },
]

/** Shows what a spreadsheet of questions has to look like. */
export function ImportQuestionHelp() {
  const moves = useMoves()
  const [isLoaded, setIsLoaded] = useState(false)
  const enlarge = () => {
    const localImageName = 'exported_questionaire.png'
    moves.goTo('PhotoViewer', { document: localImageName, localImageName })
  }
  return (
    <Screen scroll title="Help">
      <Text style={text.title}>Import questions from an excel file.</Text>
      <View style={styles.panel}>
        {samples.map((sample, at) => (
          <SampleCard key={sample.question} number={at + 1} {...sample} />
        ))}
      </View>
      <Text style={text.strong}>
        To import above questions from an excel file, you need to create an excel file as shown below.
      </Text>
      <Touchable
        style={styles.picture}
        onPress={enlarge}
        accessibilityLabel="Enlarge the picture of the excel file"
      >
        <Image
          source={exampleExcelImage}
          contentFit="contain"
          style={StyleSheet.absoluteFill}
          onLoad={() => setIsLoaded(true)}
        />
        {!isLoaded && <SkeletonComponent size={2} />}
      </Touchable>
    </Screen>
  )
}

const SampleCard = ({ number, question, options, answer, score }: Sample & { number: number }) => (
  <View style={styles.card}>
    <Text style={text.strong}>
      {number}. {question}
    </Text>
    {options && (
      <View style={styles.options}>
        {options.map((option, at) => (
          <Text key={option} style={styles.option}>
            {alphabets[at]}. {option}
          </Text>
        ))}
      </View>
    )}
    <View style={styles.foot}>
      <Text style={text.small}>{answer && `Answer : ${answer}`}</Text>
      <Text style={text.small}>Score : {score}</Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  panel: {
    gap: StyleSheet.hairlineWidth,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.m,
    backgroundColor: colors.edge,
  },
  card: { gap: space.s, padding: space.m, backgroundColor: colors.surface },
  options: { flexDirection: 'row', gap: space.s },
  option: {
    ...text.small,
    flex: 1,
    padding: space.s,
    borderRadius: radius.s,
    overflow: 'hidden',
    color: colors.ink,
    backgroundColor: colors.ground,
  },
  foot: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m },
  picture: { height: 150 },
})
