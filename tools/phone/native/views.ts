// The tree of views that React builds, with a rough height for each.
import { modules, played, soon } from './runtime'

/** A view as React made it last: a change brings a new one with the same `tag`. */
export interface View {
  tag: number
  name: string
  props: Record<string, any>
  handle: unknown
  children: View[]
}

const screen = { width: 393, height: 851 }
const frame = { x: 0, y: 0, ...screen }
const insets = { top: 24, left: 0, right: 0, bottom: 16 }

let top: View[] = []
let dispatch: (handle: unknown, event: string, data: object) => void
let onLaidOut: () => void
const heights = new Map<number, number>()

export const roots = () => top
export const afterLayout = (heard: () => void) => void (onLaidOut = heard)
export const tell = ({ tag, handle }: View, event: string, data: object = {}) =>
  dispatch(handle, event, { target: tag, ...data })
export const within = (views: View[]): View[] => views.flatMap((view) => [view, ...within(view.children)])
const find = (tag: number) => within(top).find((view) => view.tag === tag)
export const latest = (view: View) => find(view.tag) ?? view

/** Its own, or that of the screen, or twenty for each text. */
function heightOf({ name, props, children }: View) {
  if (typeof props.height === 'number') return props.height
  if (props.flex > 0 || /Screen|Scroll|Pager/.test(name)) return screen.height
  return 20 * within(children).filter((view) => view.name === 'RCTText').length || 20
}
const measure = (view: View, done: (...box: number[]) => void) =>
  soon(() => done(0, 0, screen.width, heightOf(latest(view)), 0, 0))

function layOut() {
  for (const view of within(top)) {
    if (view.name === 'RNCSafeAreaProvider' && !heights.has(view.tag))
      tell(view, 'topInsetsChange', { insets, frame })
    const height = view.props.onLayout ? heightOf(view) : 0
    if (heights.get(view.tag) === height) continue
    heights.set(view.tag, height)
    if (height) tell(view, 'topLayout', { layout: { ...frame, height } })
  }
  onLaidOut()
}

const merge = (old: object, more: object) =>
  Object.fromEntries(Object.entries({ ...old, ...more }).filter(([, value]) => value !== null))
const withChildren = (view: View, children: View[] = []) => ({ ...view, children: [...children] })
const withProps = (view: View, props: object) => ({ ...view, props: merge(view.props, props) })
const fabric = played({
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268435456,
  unstable_getCurrentEventPriority: () => 32,
  createNode: (tag: number, name: string, _root: number, props: object, handle: unknown) => ({
    tag,
    name,
    props: merge({}, props),
    handle,
    children: [],
    // The animations' package knows a native object by it.
    REANIMATED_MAGIC_KEY: true,
  }),
  cloneNodeWithNewChildren: withChildren,
  cloneNodeWithNewProps: withProps,
  cloneNodeWithNewChildrenAndProps: (view: View, ...[a, b]: any[]) =>
    Array.isArray(a) ? withProps(withChildren(view, a), b) : withProps(withChildren(view), a),
  createChildSet: () => [],
  appendChild: (parent: View, child: View) => (parent.children.push(child), parent),
  appendChildToSet: (set: View[], child: View) => void set.push(child),
  completeRoot(_root: number, views: View[]) {
    top = views
    // Of several changes at once only the last is laid out.
    soon(() => top === views && layOut())
  },
  registerEventHandler: (handler: typeof dispatch) => void (dispatch = handler),
  findShadowNodeByTag_DEPRECATED: find,
  measure,
  measureInWindow: measure,
})
Object.assign(globalThis, { nativeFabricUIManager: fabric })
modules.RNCSafeAreaContext = { getConstants: () => ({ initialWindowMetrics: { insets, frame } }) }
const window = { ...screen, scale: 3, fontScale: 1, densityDpi: 440 }
const Dimensions = { window, screen: window, windowPhysicalPixels: window, screenPhysicalPixels: window }
modules.DeviceInfo = { getConstants: () => ({ Dimensions }) }
