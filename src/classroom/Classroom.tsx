import { useFocusEffect } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import { getClassroomByIDApi } from '@/api/classrooms'
import { setTotalUnseenClassroomMessages } from '@/core/classroomCounts'
import { useSelection } from '@/core/messageSelection'
import { setActiveClassroomID } from '@/core/session'
import { getLanguage } from '@/core/words'
import { ChatPageHeader, ClassroomMessages } from '@/messaging'
import type { ClassroomRecord } from '@/records/classroom'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Avatar } from '@/ui/Avatar'
import { useLoad } from '@/ui/data/useLoad'
import { Header } from '@/ui/Header'
import { Loaded } from '@/ui/Loaded'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'

const Tabs = createNativeStackNavigator()

/** One classroom. */
export function Classroom({ navigation, route }: ScreenProps<'Classroom'>) {
  const { classroom: id } = route.params
  const load = useLoad(['classroom', id], () => getClassroomByIDApi(id))
  const classroom = load.data
  const chat = { kind: 'classroom', id } as const
  const isSelecting = useSelection(chat).messages.length > 0
  useFocusEffect(useCallback(() => setActiveClassroomID(id), [id]))
  return (
    <View style={{ flex: 1 }}>
      <AppStatusBar />
      {isSelecting ? (
        <ChatPageHeader chat={chat} role={classroom?.role} canWrite={!classroom?.archive} />
      ) : (
        <Header
          onBackPress={() => closePage(navigation, route.key)}
          image={
            classroom && (
              <Avatar uri={classroom.icon?.thumbnail} name={classroom.name} time={classroom.time} size={36} />
            )
          }
          middleComponent={{ text: classroom?.name ?? '' }}
        />
      )}
      <Loaded load={load} missing={`${getLanguage().classroom} Not Found`}>
        {(loaded) => <Pages classroom={loaded} />}
      </Loaded>
    </View>
  )
}

function Pages({ classroom: { id, unseenMessages = 0 } }: { classroom: ClassroomRecord }) {
  // The chat marks them as seen as soon as it opens.
  useState(() => setTotalUnseenClassroomMessages(id, unseenMessages))
  return (
    <Tabs.Navigator screenOptions={{ headerShown: false }}>
      <Tabs.Screen name="ClassroomMessages">{() => <ClassroomMessages classroom={id} />}</Tabs.Screen>
    </Tabs.Navigator>
  )
}
