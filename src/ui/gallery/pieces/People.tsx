/*
 * Shows rows of people that can be chosen, next to ticks, stars, a coloured band and loading
 * placeholders. The list of chosen people and the rows below it work on one shared selection, so a
 * change in either place shows in both. The stars and ticks each have a small state of their own.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import { showToast } from '@/core/common/toast'
import { AddRow } from '@/ui/AddRow'
import { Avatar } from '@/ui/Avatar'
import { CheckBox } from '@/ui/CheckBox'
import { text } from '@/ui/design'
import { InfoBand } from '@/ui/InfoBand'
import { ChosenPeople } from '@/ui/people/ChosenPeople'
import { PersonRow } from '@/ui/people/PersonRow'
import { useChosen } from '@/ui/people/useChosen'
import { Rating } from '@/ui/Rating'
import { SkeletonRows } from '@/ui/SkeletonRows'
import { StarPicker } from '@/ui/StarPicker'
import { Tick } from '@/ui/Tick'
import { Group, Sample } from './Group'

/**
 * The records differ on purpose in what they carry: an email, a phone number, or neither. The
 * second has a very long name, which puts the row's layout to the test.
 */
const students = [
  { id: 1, firstName: 'Anaya', lastName: 'Kapoor', email: 'anaya.kapoor@example.org' },
  { id: 2, firstName: 'Venkatanarasimharajuvaripeta', lastName: 'Subramaniam', phone: '+91 98765 43210' },
  { id: 3, firstName: 'Kabir', lastName: 'Bose' },
]

/** People, how they are chosen, and what they think of things. */
export function People() {
  // Starts with the first student chosen. A row toggles its person and the list above can only
  // remove; both the row's accessibility state and its check box ask the same function, so they
  // agree.
  const { chosen, has, toggle, remove } = useChosen(students.slice(0, 1))
  // The rating is drawn half a star below the picked value: 3 picked stars give 2.5, which brings
  // a half star into view.
  const [stars, setStars] = useState(3)
  // One flag stands behind both ticks, the second showing its opposite, so exactly one of them is
  // checked at a time and pressing either swaps them.
  const [isWeekly, setIsWeekly] = useState(true)
  return (
    <Group>
      <Sample name="AddRow">
        <AddRow verb="Create" noun="Course" onPress={() => showToast('AddRow')} />
      </Sample>
      <Sample name="useChosen, ChosenPeople, PersonRow">
        <ChosenPeople title="Chosen" people={chosen} onRemove={remove} />
        <View>
          {students.map((person) => (
            <PersonRow
              key={person.id}
              person={person}
              onPress={() => toggle(person)}
              state={{ checked: has(person) }}
              end={<CheckBox checked={has(person)} />}
            />
          ))}
        </View>
      </Sample>
      <Sample name="Tick">
        <Tick label="Repeat every week" checked={isWeekly} onPress={() => setIsWeekly(!isWeekly)} />
        <Tick
          label="Tell all members of the classroom, and the parents of those who are children"
          checked={!isWeekly}
          onPress={() => setIsWeekly(!isWeekly)}
        />
      </Sample>
      <Sample name="StarPicker, Rating">
        <StarPicker stars={stars} onChange={setStars} />
        <Rating rating={stars - 0.5} ratedUsers={12} />
      </Sample>
      <Sample name="InfoBand">
        <InfoBand
          name="Mathematics for beginners"
          time="2024-03-01T10:00:00"
          icon={<Avatar size={72} corner={16} name="Mathematics" time="2024-03-01T10:00:00.174" />}
        >
          <Text style={[text.small, { color: '#fff' }]}>12 classrooms</Text>
        </InfoBand>
      </Sample>
      <Sample name="SkeletonRows">
        <SkeletonRows count={3} />
      </Sample>
    </Group>
  )
}
