import { Component, type ComponentChildren } from 'preact';

interface RenderOnChangeProps {
  /** As long as this is the same, so is what stands there. */
  as: string;
  children: () => ComponentChildren;
}

/** Nourishing draws the page seven times a second: what it doesn't change stays as it is. */
export class RenderOnChange extends Component<RenderOnChangeProps> {
  override shouldComponentUpdate(next: RenderOnChangeProps): boolean {
    return next.as !== this.props.as;
  }
  override render() {
    return this.props.children();
  }
}
