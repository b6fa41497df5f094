import { Component, type ReactNode } from 'react'
import { loadAnew } from '@/core/kept/cache'
import { handleError } from './crashReports'

interface Props {
  /** Stands in for a page that broke; `retry` draws the page anew. */
  broken(retry: () => void): ReactNode
  children: ReactNode
}

/** An error in one page leaves all others as they are. It is reported as if the app had ended with it. */
export class PageBoundary extends Component<Props, { isBroken: boolean }> {
  override state = { isBroken: false }
  static getDerivedStateFromError = () => ({ isBroken: true })
  override componentDidCatch(error: unknown) {
    void handleError(error, true)
  }
  override render() {
    const { broken, children } = this.props
    const retry = () => {
      loadAnew()
      this.setState({ isBroken: false })
    }
    return this.state.isBroken ? broken(retry) : children
  }
}
