import { Component, type ComponentChildren } from "preact";

interface Props {
  children: ComponentChildren;
  /** Told once for each error that a view below threw while drawing. */
  onError(error: unknown): void;
  /** Drawn in place of the broken views. */
  fallback(): ComponentChildren;
}

/** Keeps an error in one part of the screen from taking its neighbours along. */
export class ErrorBoundary extends Component<Props, { isBroken: boolean }> {
  override state = { isBroken: false };

  override componentDidCatch(error: unknown): void {
    this.props.onError(error);
    this.setState({ isBroken: true });
  }

  override render({ children, fallback }: Props) {
    return this.state.isBroken ? fallback() : children;
  }
}
