/*
 * Lays out buttons, avatars, badges and loaders in their variants, without any state of its own.
 */
import { Avatar } from '@/ui/Avatar'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { Group, Sample } from './Group'

/**
 * One handler that does nothing, shared by the buttons here so that they can be pressed without
 * effect.
 */
const nothing = () => undefined

/**
 * The badge counts run through zero, one, two and three digits. The avatar named as broken points
 * to port 1 of the local machine, where normally nothing answers, so its picture fails to load
 * while its name and time are still given.
 */
export const Buttons = () => (
  <Group>
    <Sample name="Button">
      <Button title="Save changes" onPress={nothing} />
      <Button title="Save changes" onPress={nothing} busy />
      <Button title="Save changes" onPress={nothing} disabled />
      <Button title="Add a class" icon="add" kind="outline" onPress={nothing} />
      <Button title="Delete" kind="danger" onPress={nothing} />
      <Button title="Forgot password?" kind="plain" onPress={nothing} />
    </Sample>
    <Sample name="Button, small" row>
      <Button small title="Join" onPress={nothing} />
      <Button small title="Join" onPress={nothing} busy />
      <Button small title="Later" kind="outline" onPress={nothing} />
    </Sample>
    <Sample name="Avatar" row>
      <Avatar />
      <Avatar size={56} name="Mathematics" time="2024-03-01T10:00:00.174" />
      <Avatar size={56} corner={10} name="Physics" time="2024-03-01T10:00:00.416" />
      <Avatar
        size={56}
        uri="https://localhost:1/none.png"
        name="Broken picture"
        time="2024-03-01T10:00:00.052"
      />
    </Sample>
    <Sample name="Badge" row>
      <Badge count={0} />
      <Badge count={3} />
      <Badge count={42} />
      <Badge count={100} />
    </Sample>
    <Sample name="CircularLoader" row>
      <CircularLoader />
      <CircularLoader size="large" />
      <CircularLoader size={20} color="#e76f51" />
    </Sample>
  </Group>
)
