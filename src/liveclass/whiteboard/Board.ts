import {
  addCanvasPathApi,
  clearAllCanvasDataApi,
  deleteCanvasPathApi,
  getAllCanvasDataApi,
} from '@/api/whiteboard'
import { attempt } from '@/core/services/attempt'
import { covered } from '@/core/services/covered'
import { somethingWrong } from '@/core/services/failure'
import { subject } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { user } from '@/core/user/session'
import { showFailure } from '@/core/common/toast'
import { deviceMarker } from '@/liveclass/state/deviceMarker'
import type { Id } from '@/records/common'
import { PathIds } from './PathIds'
import { drop, find, put, type Stroke, type Strokes } from './strokes'

/** What the user has done here and can take back. */
interface Action {
  action: 'addPath' | 'clearAll'
  dataPaths: Strokes
}
export interface BoardState {
  /** Each as its drawer's canvas had it, in the order in which they lie over each other. */
  strokes: Strokes
  undo: readonly Action[]
  redo: readonly Action[]
}
export interface Pen {
  color: string
  width: number
}

const idsAhead = 3
/** What the service has refused so often holds back whatever was done after it. */
const tries = 3
/** Milliseconds between two looks that the others get at a growing stroke. */
const glance = 100
const draft = 'draft'
const isNamed = ({ path }: Stroke) => !String(path.id).startsWith(draft)

/** The newest action that still has something to take back: others may have wiped the rest. */
const lastUndoable = ({ strokes, undo }: BoardState) =>
  undo.findLastIndex(
    ({ action, dataPaths: [stroke] }) => action === 'clearAll' || find(strokes, stroke!.path.id),
  )
export const canUndo = (state: BoardState) => lastUndoable(state) >= 0

/** The strokes of one live class, which everybody in it sees and some may draw. */
export class Board {
  #state: BoardState = { strokes: [], undo: [], redo: [] }
  readonly #changes = subject<void>(false)
  #isOpen = false
  readonly #ids = new PathIds(() => this.#isOpen)
  #drafts = 0
  #line: Stroke | undefined
  #shown = 0
  /** One after another: an old state of a stroke must not overtake a newer one. */
  readonly #outbox: { key: string; send(): Promise<unknown>; over?(sent: boolean): void }[] = []
  #isSending = false
  #uncover: () => void = () => undefined
  /** All changes since a load was ordered; they are newer than its reply. */
  #since: ((old: Strokes) => Strokes)[] | undefined
  /** Wiped here while the others may still be told of them. */
  readonly #wiped = new Set<string>()

  constructor(readonly broadcastId: Id) {}

  get = () => this.#state
  subscribe = (changed: () => void) => {
    const subscription = this.#changes.source.subscribe(changed)
    return () => subscription.unsubscribe()
  }
  #set(patch: Partial<BoardState>) {
    this.#state = { ...this.#state, ...patch }
    this.#changes.publish()
  }
  #edit(change: (old: Strokes) => Strokes) {
    this.#since?.push(change)
    this.#set({ strokes: change(this.#state.strokes) })
  }

  /** Follows the others until the result is called. */
  open(): () => void {
    this.#isOpen = true
    const isMine = ({ broadcastID }: { broadcastID: Id }) => sameId(broadcastID, this.broadcastId)
    const hub = ClassroomPageObservables
    const subscriptions = [
      hub
        .getWhiteboardCanvasDataObservable()
        .subscribe((told) => isMine(told) && this.#onStroke(told.canvas)),
      hub.getWhiteboardCanvasClearDataObservable().subscribe((told) => {
        if (!isMine(told)) return
        this.#wiped.delete(String(told.pathID))
        this.#edit(drop(told.pathID))
      }),
      hub.getWhiteboardCanvasClearAllDataObservable().subscribe((told) => {
        if (!isMine(told)) return
        this.#wiped.clear()
        this.#edit(() => [])
      }),
      observables.getSocketReconnectionObservable().subscribe(() => this.#load()),
    ]
    this.#load()
    for (let n = 0; n < idsAhead; n++) void this.#ids.order()
    return () => {
      this.#isOpen = false
      subscriptions.forEach((subscription) => subscription.unsubscribe())
      this.#uncover()
    }
  }

  #onStroke(stroke: Stroke) {
    const { id } = stroke.path
    // One's own strokes come back too; they are news only after somebody else has restored them.
    const isEcho = stroke.deviceToken === deviceMarker && find(this.#state.strokes, id)
    if (!isEcho && !this.#wiped.has(String(id))) this.#edit(put(stroke))
  }

  #load() {
    this.#since ??= []
    const load = async () => {
      const loaded = await getAllCanvasDataApi(this.broadcastId)
      this.#wiped.clear()
      const changes = this.#since ?? []
      this.#set({ strokes: changes.reduce((held, change) => change(held), put(...(loaded ?? []))([])) })
    }
    this.#post('load', load, () => {
      if (!this.#outbox.some(({ key }) => key === 'load')) this.#since = undefined
    })
  }

  #post(key: string, send: () => Promise<unknown>, over?: (sent: boolean) => void) {
    // What waits reads the newest state when its turn comes.
    if (this.#outbox.at(-1)?.key === key) return
    this.#outbox.push({ key, send, over })
    if (!this.#isSending) void this.#send()
  }
  async #send() {
    this.#isSending = true
    for (let next = this.#outbox.shift(); next; next = this.#outbox.shift()) {
      const { send, over } = next
      let tried = 0
      const trySending = async () => {
        if (tried++ && !this.#isOpen) return false
        await send()
        return true
      }
      const sent = await attempt(trySending, { tries }).catch(() => false)
      if (over) over(sent)
      else if (!sent && this.#isOpen) {
        // The others don't see what stands here.
        showFailure(somethingWrong)
        this.#load()
      }
    }
    this.#isSending = false
  }
  #share(id: Id) {
    this.#shown = Date.now()
    this.#post(`draw ${id}`, async () => {
      const stroke = find(this.#state.strokes, id)
      if (stroke) await addCanvasPathApi(this.broadcastId, stroke)
    })
  }

  // Drawing

  begin(point: string, { color, width }: Pen, size: Stroke['size']) {
    const { id: me, firstName, lastName } = user
    const id = `${draft} ${++this.#drafts}`
    this.#line = {
      author: { id: me, firstName, lastName },
      deviceToken: deviceMarker,
      path: { id, color, width, data: [point] },
      size,
    }
    this.#edit(put(this.#line))
    this.#ids.take((given) => this.#name(id, given))
  }
  #name(from: Id, id: Id) {
    const named = (stroke: Stroke) =>
      stroke.path.id === from ? { ...stroke, path: { ...stroke.path, id } } : stroke
    const namedIn = (actions: readonly Action[]) =>
      actions.map((one) => ({ ...one, dataPaths: one.dataPaths.map(named) }))
    const { undo, redo } = this.#state
    if (this.#line) this.#line = named(this.#line)
    this.#edit((old) => old.map(named))
    this.#set({ undo: namedIn(undo), redo: namedIn(redo) })
    this.#share(id)
  }
  move(point: string) {
    if (!this.#line) return
    const { path } = this.#line
    this.#line = { ...this.#line, path: { ...path, data: [...path.data, point] } }
    this.#edit(put(this.#line))
    if (isNamed(this.#line) && Date.now() - this.#shown >= glance) this.#share(path.id)
  }
  end() {
    const line = this.#line
    if (!line) return
    this.#line = undefined
    if (isNamed(line)) this.#share(line.path.id)
    this.#set({ undo: [...this.#state.undo, { action: 'addPath', dataPaths: [line] }], redo: [] })
  }

  // Taking back

  undoCanvasData() {
    const { undo, redo } = this.#state
    const at = lastUndoable(this.#state)
    const entry = undo[at]
    if (!entry) return
    this.#set({ undo: undo.slice(0, at), redo: [...redo, entry] })
    if (entry.action === 'clearAll') return this.#restore(entry.dataPaths)
    const { id } = entry.dataPaths[0]!.path
    this.#edit(drop(id))
    if (!isNamed(entry.dataPaths[0]!)) return
    this.#wiped.add(String(id))
    this.#post(`wipe ${id}`, () => deleteCanvasPathApi(this.broadcastId, id))
  }
  redoCanvasPath() {
    const { undo, redo } = this.#state
    const entry = redo.at(-1)
    if (!entry) return
    const rest = redo.slice(0, -1)
    if (entry.action === 'clearAll') return this.clearCanvas(rest)
    this.#set({ undo: [...undo, entry], redo: rest })
    this.#restore(entry.dataPaths)
  }
  /** Strokes come back as they were, whoever drew them. */
  #restore(strokes: Strokes) {
    for (const { path } of strokes) this.#wiped.delete(String(path.id))
    this.#edit(put(...strokes))
    const named = strokes.filter(isNamed)
    this.#post(`restore ${++this.#drafts}`, async () => {
      // The service lays them over each other as they arrive.
      for (const stroke of named) await addCanvasPathApi(this.broadcastId, stroke)
    })
  }

  /** Wipes the board for everybody. */
  clearCanvas(redo: readonly Action[] = []) {
    const { strokes, undo } = this.#state
    const entry: Action = { action: 'clearAll', dataPaths: strokes }
    for (const { path } of strokes) this.#wiped.add(String(path.id))
    this.#set({ undo: [...undo, entry], redo })
    this.#edit(() => [])
    // The app waits for the first answer, but never for a board that is closed.
    const answer = new Promise<void>((resolve) => (this.#uncover = resolve))
    covered(answer).catch(() => undefined)
    const clear = () => clearAllCanvasDataApi(this.broadcastId).finally(() => this.#uncover())
    this.#post('clear', clear, (sent) => {
      if (sent || !this.#isOpen) return
      // The others still see everything.
      showFailure(somethingWrong)
      this.#wiped.clear()
      this.#edit((now) => put(...now)(strokes))
      this.#set({ undo: this.#state.undo.filter((one) => one !== entry) })
    })
  }
}
