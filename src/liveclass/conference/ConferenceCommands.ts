import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { sameId } from '@/core/common/ids'
import { setWhiteboardWritePermissionState } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import { deviceMarker } from '@/liveclass/state/deviceMarker'
import { isTimeAfter } from '@/liveclass/state/isTimeAfter'
import {
  decideToAutoChangeView_GridAndLargeVideo,
  getLargeVideoUser,
  setIsWhiteBoardScreen,
} from '@/liveclass/state/participantState'
import type { CommandValues, Conference } from '@/platform/conference/types'
import type { LiveClassRecord } from '@/records/classroom'
import type { UserRecord } from '@/records/user'
import { ConferenceMedia } from './ConferenceMedia'
import { ScreenMode, UserActions, UserCommand } from './enums'
import type { ParticipantRecord } from './types'

const readParticipant = (jitsiUserID: string, sent: Record<string, string>): ParticipantRecord => {
  const { firstName = '', lastName = '', avatar = '', token = '', joinedTime = '', sorvaneUser = 0 } = sent
  return { jitsiUserID, firstName, lastName, avatar, token, joinedTime, sorvaneUser }
}

type Hosts = Pick<LiveClassRecord, 'liveClassHosts' | 'broadcastingAdminID' | 'jitsiBroadcasterID'>

/** What the participants' apps tell each other. */
export class ConferenceCommands extends ConferenceMedia {
  protected user: UserRecord = {}
  /** Who may direct the others. */
  protected hosts: Hosts = {}
  #presenter = ''
  /** What people have ordered before they said who they are. */
  readonly #early = new Map<string, (() => void)[]>()

  get presenter() {
    return this.#presenter
  }

  // Sending

  _sendUserInfoCommand() {
    const { id = 0, firstName = '', lastName = '', profilePic } = this.user
    const me: ParticipantRecord = {
      firstName,
      lastName,
      avatar: profilePic?.thumbnail ?? '',
      sorvaneUser: id,
      jitsiUserID: this.uID,
      token: deviceMarker,
      joinedTime: String(new Date()),
    }
    this.changeParticipants((old) => [me, ...old.filter(({ jitsiUserID }) => jitsiUserID !== this.uID)])
    this._room?.sendCommand(UserCommand.USER_INFO, { value: this.uID, attributes: me })
    decideToAutoChangeView_GridAndLargeVideo(this.uID, UserActions.JOIN)
  }

  #keep(name: string, value: string | boolean, attributes: object = {}) {
    this._room?.sendCommand(name, { value, attributes: { ...attributes, from: this.uID } })
  }
  sendPresenter(jitsiUserID: string) {
    this.#keep(UserCommand.PRESENTER, jitsiUserID)
    this.#presenter = this.uID
    this.#select(jitsiUserID)
  }
  _sendBroadcastMode() {
    this._room?.sendCommand(UserCommand.BROADCAST_MULTI_MODE, {
      value: true,
      attributes: { twoSideMode: true },
    })
  }
  _sendStartWhiteboardScreenModeCommand() {
    this.#keep(UserCommand.SCREEN_MODE, ScreenMode.WHITEBOARD_MODE)
  }
  _sendStopWhiteboardScreenModeCommand() {
    this.#keep(UserCommand.SCREEN_MODE, ScreenMode.VIDEO_MODE)
  }
  _grantWhitboardDrawPermission(granted: boolean, jitsiUserID: string) {
    this.#keep(UserCommand.WHITE_BOARD_TOOLBAR, granted, { jitsiUserID })
  }

  #once = (name: string, value = name) => this._room?.sendCommandOnce(name, { value })
  muteAllParticipants() {
    this.#once(UserCommand.MUTE_ALL_MIC)
  }
  unMuteAllParticipants() {
    this.#once(UserCommand.UNMUTE_ALL_MIC)
  }
  muteRemoteParticipantMic(jitsiUserID: string) {
    this.#once(UserCommand.MUTE_ONE_MIC, jitsiUserID)
  }
  unmuteRemoteParticipantMic(jitsiUserID: string) {
    this.#once(UserCommand.UNMUTE_ONE_MIC, jitsiUserID)
  }

  removeAllCommands() {
    const { USER_INFO, PRESENTER, SCREEN_MODE, WHITE_BOARD_TOOLBAR } = UserCommand
    for (const name of [USER_INFO, PRESENTER, SCREEN_MODE, WHITE_BOARD_TOOLBAR])
      this._room?.removeCommand(name)
  }

  // Receiving

  protected listenToCommands(room: Conference) {
    room.addCommandListener(UserCommand.USER_INFO, (command, sender) => this.#onUserInfo(command, sender))
    const onHosts = (name: string, run: (command: CommandValues) => void) =>
      room.addCommandListener(name, (command, sender) => this.#ifHost(sender, () => run(command)))
    onHosts(UserCommand.UNMUTE_ALL_MIC, () => void this._unmuteMyMic())
    onHosts(UserCommand.MUTE_ALL_MIC, () => void this._muteMyMic())
    onHosts(UserCommand.UNMUTE_ONE_MIC, ({ value }) => value === this.uID && void this._unmuteMyMic())
    onHosts(UserCommand.MUTE_ONE_MIC, ({ value }) => value === this.uID && void this._muteMyMic())
    onHosts(UserCommand.PRESENTER, (command) => {
      this.#giveWay(UserCommand.PRESENTER, command)
      this.#select(command.value)
    })
    onHosts(UserCommand.SCREEN_MODE, (command) => {
      this.#giveWay(UserCommand.SCREEN_MODE, command)
      this.#onScreenMode(command.value)
    })
    onHosts(UserCommand.WHITE_BOARD_TOOLBAR, (command) => {
      this.#giveWay(UserCommand.WHITE_BOARD_TOOLBAR, command)
      ClassroomPageObservables.triggerWhiteBoardWritePermissionObservable({
        permissionGranted: command.value === 'true' ? 'true' : 'false',
        jitsiUserID: command.attributes.jitsiUserID ?? '',
      })
    })
  }

  /** Microphones, the stage and the whiteboard obey hosts only. Some orders overtake their sender's name. */
  #ifHost(sender: string, run: () => void) {
    const { liveClassHosts = [], broadcastingAdminID, jitsiBroadcasterID } = this.hosts
    if (sender === this.uID || sender === jitsiBroadcasterID) return run()
    const entry = this.participants.find(({ jitsiUserID }) => jitsiUserID === sender)
    if (!entry?.firstName) this.#early.set(sender, [...(this.#early.get(sender) ?? []), run])
    else if (
      [broadcastingAdminID, ...liveClassHosts.map(({ userID }) => userID)].some((id) =>
        sameId(id, entry.sorvaneUser),
      )
    )
      run()
  }

  #onUserInfo({ attributes }: CommandValues, sender: string) {
    // Nobody speaks for another.
    if (attributes.jitsiUserID !== sender) return
    const next = readParticipant(sender, attributes)
    const isFormer = ({ jitsiUserID, token }: ParticipantRecord) =>
      jitsiUserID !== sender && !!token && token === next.token && jitsiUserID !== this.uID
    const known = this.participants.find(({ jitsiUserID }) => jitsiUserID === sender)
    const isNew = !!known && !known.joinedTime && !!next.joinedTime && !!this.joinedTime
    this.changeParticipants((old) =>
      old.filter((entry) => !isFormer(entry)).map((entry) => (entry === known ? next : entry)),
    )
    if (isNew && this.joinedTime && isTimeAfter(this.joinedTime, new Date(next.joinedTime)))
      showToast(`${next.firstName} ${next.lastName} joined`)
    const waiting = this.#early.get(sender)
    this.#early.delete(sender)
    waiting?.forEach((run) => this.#ifHost(sender, run))
  }

  /** Only the newest order of a kind stays in force. */
  #giveWay(name: string, { attributes: { from } }: CommandValues) {
    if (from && from !== this.uID) this._room?.removeCommand(name)
  }

  #select(jitsiUserID: string) {
    if (jitsiUserID === this.#presenter) return
    if (this.#presenter === this.uID && this.screenSharing) void this.onClickStopScreenshare()
    this.#presenter = jitsiUserID
    if (jitsiUserID === this.uID) showToast('You are presenter now')
    broadcastObservables.triggerParticipantObservable()
  }

  #onScreenMode(mode: string) {
    const whiteboardScreen = mode === ScreenMode.WHITEBOARD_MODE
    if (!whiteboardScreen && mode !== ScreenMode.VIDEO_MODE) return
    if (whiteboardScreen) setIsWhiteBoardScreen(true)
    ClassroomPageObservables.triggerWhiteboardScreenSharingObservable({
      whiteboardScreen,
      triggeredBySameUser: false,
    })
    if (whiteboardScreen) return
    decideToAutoChangeView_GridAndLargeVideo(getLargeVideoUser(), UserActions.NONE)
    setWhiteboardWritePermissionState(false)
  }
}
