import { Component, type ComponentChildren } from 'preact';

interface RenderOnChangeProps {
  /** Renders again only when this changes. */
  as: string;
  children: () => ComponentChildren;
}

/** Skips rendering while `as` stays the same: nourishing redraws the page seven times a second. */
export class RenderOnChange extends Component<RenderOnChangeProps> {
  override shouldComponentUpdate(next: RenderOnChangeProps): boolean {
    return next.as !== this.props.as;
  }
  override render() {
    return this.props.children();
  }
}
