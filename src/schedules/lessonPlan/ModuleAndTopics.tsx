/*
 * Lets the user pick one module of a lesson plan and then topics within it, in a sheet. The picks
 * are held as a draft in Modules, starting from what the caller had selected, and reach the caller
 * only through Submit. The chosen module unfolds a SyllabusModule below its tick, which loads the
 * open topics and reports each change back into the draft.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { getAllSyllabusModulesApi, type PlanEntryRecord } from '@/api/lessonPlans'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { Loaded } from '@/ui/Loaded'
import { Notice } from '@/ui/Notice'
import { Problem } from '@/ui/Problem'
import { Sheet } from '@/ui/Sheet'
import { Tick } from '@/ui/Tick'
import { SyllabusModule, type CoveredTopic } from './SyllabusModule'

interface Props {
  classroomID: Id
  /** The lesson plan that the classroom follows. */
  syllabusID: Id
  selectedModule: PlanEntryRecord | null
  selectedTopics: readonly CoveredTopic[]
  /**
   * Called with null and no topics once the user has unticked the module, which is how a caller
   * learns that the selection was cleared.
   */
  onSubmitSelectedTopics(module: PlanEntryRecord | null, topics: CoveredTopic[]): void
}

/** Says what a class has covered: one module of the lesson plan, and topics of it. */
export const ModuleAndTopics = ({
  visible,
  onRequestClose,
  ...props
}: Props & { visible: boolean; onRequestClose(): void }) => (
  <Sheet visible={visible} title="Select Topic" onClose={onRequestClose}>
    <Modules key={props.syllabusID} {...props} />
  </Sheet>
)

/**
 * The props only seed the draft when this mounts; later changes of selectedModule or
 * selectedTopics do not reach it. The key on syllabusID mounts it anew for another plan, so picks
 * from the old plan are not carried over.
 */
function Modules(props: Props) {
  const { classroomID, syllabusID, onSubmitSelectedTopics } = props
  const load = useLoad(['syllabusModules', syllabusID], () => getAllSyllabusModulesApi(syllabusID))
  const [module, setModule] = useState(props.selectedModule)
  const [topics, setTopics] = useState(props.selectedTopics)
  const [isMissing, setIsMissing] = useState(false)

  // Tapping the chosen module again unticks it. The topics are emptied either way, because they
  // belong to the module that was chosen before.
  const choose = (next: PlanEntryRecord) => {
    setModule(sameId(next.id, module?.id) ? null : next)
    setTopics([])
    setIsMissing(false)
  }
  // A module without topics is refused with a message. No module at all goes through, and so does
  // a module with one topic or more.
  const submit = () =>
    module && !topics.length ? setIsMissing(true) : onSubmitSelectedTopics(module, [...topics])
  return (
    <Loaded load={load}>
      {(modules) =>
        modules.length === 0 ? (
          <Notice icon="list" text="No Modules Found" />
        ) : (
          <>
            <View>
              {modules.map((one) => {
                const isChosen = sameId(one.id, module?.id)
                return (
                  <View key={one.id}>
                    <Tick label={one.name ?? ''} checked={isChosen} onPress={() => choose(one)} />
                    {isChosen && (
                      <SyllabusModule
                        classroomID={classroomID}
                        moduleID={one.id}
                        selected={topics}
                        onChange={(next) => {
                          // Any change to the topics takes the message away; the next Submit
                          // checks again.
                          setTopics(next)
                          setIsMissing(false)
                        }}
                      />
                    )}
                  </View>
                )
              })}
            </View>
            {isMissing && <Problem>Select at least one topic</Problem>}
            <Button title="Submit" onPress={submit} />
          </>
        )
      }
    </Loaded>
  )
}
