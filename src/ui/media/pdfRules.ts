/** The page that a typed number leads to; none when there is nothing to jump to. */
export function pageToShow(typed: string, page: number, pages: number): number | undefined {
  const wanted = Math.min(Math.max(Number(typed), 1), pages)
  return typed === '' || wanted === page ? undefined : wanted
}

export const zoomedIn = (scale: number) => Math.min(scale * 1.2, 3)
export const zoomedOut = (scale: number) => Math.max(scale / 1.2, 1)
