/*
 * Shows text styles, shortened and formatted text, a header, placeholders and carousels. Most
 * samples are fixed; the one piece of state swaps the text of the expandable sample.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import { AnimatingDots } from '@/ui/AnimatingDots'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { Carousel } from '@/ui/Carousel'
import { ClickableTextTruncate } from '@/ui/ClickableTextTruncate'
import { text } from '@/ui/design'
import { Header } from '@/ui/Header'
import { HeaderButton } from '@/ui/HeaderButton'
import { Icon } from '@/ui/Icon'
import { OutlineButtonCircular } from '@/ui/OutlineButtonCircular'
import { SkeletonComponent } from '@/ui/SkeletonComponent'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { Group, Sample } from './Group'

/**
 * Long enough to exceed two lines at usual widths, so that there is something to expand.
 */
const long =
  'Bring your own calculator, two pencils and the printed formula sheet. The doors close ten minutes before the start; whoever comes later writes on the second date. Phones stay in your bag, switched off. You will find your seat on the list beside the entrance.'
/**
 * Mixes asterisks, underscores and tildes with two web addresses that have no scheme, one of them
 * followed directly by a full stop. This exercises formatting and the recognition of links in a
 * single message.
 */
const message =
  'Notes of *today* are at www.example.org/notes. _Please_ read them, ~page 4~ page 5 first, then join meet.example.org/abc-defg-hij at 5 pm.'

export function Texts() {
  // Flipping this changes the text of a component that stays mounted. It has to cope with going
  // from a text that is cut off to one that fits, and back, without relying on what it measured
  // first.
  const [short, setShort] = useState(false)
  // The placeholder fills a box of fixed height, since it is given no size itself. The last
  // avatar's picture points to a local port where normally nothing answers. In the second carousel
  // the seven figures run from 12 to 84, and seven is not a multiple of the three items per
  // interval, so one is left over.
  return (
    <Group>
      <Sample name="text styles of design.ts">
        <Text style={text.title}>Title</Text>
        <Text style={text.heading}>Heading</Text>
        <Text style={text.strong}>Strong</Text>
        <Text style={text.body}>Body</Text>
        <Text style={text.small}>Small</Text>
        <Text style={text.note}>Note</Text>
      </Sample>
      <Sample name="ViewMoreText">
        <ViewMoreText text={short ? 'A short text.' : long} numberOfLines={2} textStyle={text.body} />
        <Button small kind="plain" title="Change the text" onPress={() => setShort(!short)} />
      </Sample>
      <Sample name="ClickableTextTruncate">
        <ClickableTextTruncate text={message} formatText numberOfLines={10} />
      </Sample>
      <Sample name="Header">
        <Header
          middleComponent={{ text: 'Mathematics for beginners, year one' }}
          image={<Avatar size={32} />}
          rightComponent={<HeaderButton icon="search" label="Search" onPress={() => undefined} />}
        />
      </Sample>
      <Sample name="OutlineButtonCircular, AnimatingDots, a picture on its way" row>
        <OutlineButtonCircular icon={<Icon name="mic" />} backgroundColor="#e4e8eb" label="Microphone" />
        <Text style={text.body}>Loading</Text>
        <AnimatingDots animationDelay={150} />
        <Avatar size={80} uri="http://localhost:9/never.png" />
      </Sample>
      <Sample name="SkeletonComponent">
        <View style={{ height: 120 }}>
          <SkeletonComponent />
        </View>
      </Sample>
      <Sample name="Carousel">
        <Carousel
          items={[
            { icon: 'book-open', title: 'Learn', description: 'Every lesson of your classes in one place.' },
            { icon: 'comments', title: 'Ask', description: 'Your tutors answer in the classroom chat.' },
            { icon: 'medal', title: 'Succeed', description: 'See how far you have come.' },
          ]}
        />
        <Carousel
          type="stats"
          itemsPerInterval={3}
          items={[1, 2, 3, 4, 5, 6, 7].map((value) => ({ value: value * 12, label: `Figure ${value}` }))}
        />
      </Sample>
    </Group>
  )
}
