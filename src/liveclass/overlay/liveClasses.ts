import { sameId } from '@/core/common/ids'
import type { ClassroomRecord, LiveClassRecord } from '@/records/classroom'

export type LiveClass = Pick<ClassroomRecord, 'id' | 'name' | 'icon' | 'time'>

/** The classes that run once a class has begun or ended; the same list when nothing is new. */
export function withLiveClass<T extends LiveClass>(list: T[], record: LiveClassRecord): (T | LiveClass)[] {
  const { channelID: id, channelName: name, channelIcon: icon, channelCreatedTime: time } = record
  const isListed = list.some((one) => sameId(one.id, id))
  if (isListed !== !!record.delete) return list
  return isListed ? list.filter((one) => !sameId(one.id, id)) : [{ id, name, icon, time }, ...list]
}
