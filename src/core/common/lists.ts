/** Moves an element within the list itself, which grows with empty entries when the target lies past its end. */
export function array_move<T>(list: T[], from: number, to: number): T[] {
  while (to >= list.length) list.push(undefined as T)
  list.splice(to, 0, ...list.splice(from, 1))
  return list
}
