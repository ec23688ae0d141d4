import { Component, type ComponentChildren } from "preact";

interface Props {
  children: ComponentChildren;
  /** Told once for each error that a view below threw while drawing. */
  onError(error: unknown): void;
  /** Drawn in place of the broken views. */
  fallback(): ComponentChildren;
  /** Of what is drawn: with another one the broken views get another chance. */
  version?: unknown;
}

/** Keeps an error in one part of the screen from taking its neighbours along. */
export class ErrorBoundary extends Component<Props, { isBroken: boolean }> {
  override state = { isBroken: false };

  override componentDidCatch(error: unknown): void {
    this.props.onError(error);
    this.setState({ isBroken: true });
  }

  override componentDidUpdate({ version }: Props): void {
    if (this.state.isBroken && version !== this.props.version) this.setState({ isBroken: false });
  }

  override render({ children, fallback }: Props) {
    return this.state.isBroken ? fallback() : children;
  }
}
