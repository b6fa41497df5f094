import { StyleSheet, Text, View } from 'react-native'
import type { ProgramRecord } from '@/records/college'
import { pullToReload, type Load } from '@/ui/data/useLoad'
import { colors, radius, space, text } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'

/** What a graduate of the program can do. */
export const ProgramPSOs = ({ load }: { load: Load<ProgramRecord> }) => (
  <Screen scroll refresh={pullToReload(load)}>
    <Text style={text.heading} accessibilityRole="header">
      Program Specific Outcomes (PSOs)
    </Text>
    {/* A row of a list may not know the outcomes: the page's own load tells whether there are any. */}
    <Loaded load={{ ...load, data: load.current || load.data?.pso ? load.data : undefined }}>
      {({ pso }) =>
        pso?.length ? (
          pso.map(({ id, title, description }, at) => (
            <View key={id} style={styles.outcome}>
              <Text style={text.strong}>{`POS ${at + 1}  ${title ?? ''} :`}</Text>
              {!!description && <Text style={text.small}>{description}</Text>}
            </View>
          ))
        ) : (
          <Notice text="No Data Found" />
        )
      }
    </Loaded>
  </Screen>
)

const styles = StyleSheet.create({
  outcome: { gap: space.xs, padding: space.l, borderRadius: radius.m, backgroundColor: colors.ground },
})
