import type { ComponentChildren } from 'preact';
import { $ } from './draw';
import { hideOverlay, showOverlay } from './overlay';
import { Button, Picture, RichText } from './parts';
import './scene.css';
import './story-modal.css';

export interface Story {
  art?: string;
  /** Shown instead of a photograph. */
  view?: ComponentChildren;
  /** A small line above the title: about which object it is, say. */
  tag?: ComponentChildren;
  title?: string;
  /** A text with blank lines between its paragraphs, or anything else to show. */
  body?: ComponentChildren;
  /** The button's text. */
  label?: string;
  /** Answer buttons, instead of the single one. */
  answers?: ComponentChildren;
  onClose?: () => void;
}

/**
 * Shows a story scene at once: it replaces an open one, whose `onClose` never runs. To avoid interrupting one, check
 * `isShown('storyOverlay')` first.
 */
export function showStory({ art, view, tag, title, body = '', label, answers, onClose }: Story): void {
  if (!$('storyOverlay')) return;
  const close = () => {
    closeStory();
    onClose?.();
  };
  showOverlay('storyOverlay', () => (
    <div class="panel scene story">
      {view ?? (
        <div id="storyArt" class="snap">
          <Picture src={art || 'assets/bg_shop.png'} icon="shop" />
        </div>
      )}
      <div class="story-head">
        <span id="storyTag">{tag}</span>
        <h2 id="storyTitle">{title || '剧情'}</h2>
      </div>
      <div id="storyBody" class="story-body">
        {typeof body === 'string' ? body.split('\n\n').map((text) => <Paragraph text={text} />) : body}
      </div>
      <div class="story-foot">
        {answers ?? (
          <Button id="storyClose" kind="primary" big wide onClick={close}>
            {label || '继续'}
          </Button>
        )}
      </div>
    </div>
  ));
  requestAnimationFrame(() => {
    const scroller = $('storyBody');
    if (scroller) scroller.scrollTop = 0;
  });
}

const Paragraph = ({ text }: { text: string }) => (
  <p>
    <RichText text={text} />
  </p>
);

export const closeStory = (): void => hideOverlay('storyOverlay');

/** `showStory` with positional arguments. */
export const showStoryModal = (
  title?: string,
  body?: ComponentChildren,
  label?: string,
  onClose?: () => void,
  art?: string,
): void => showStory({ title, body, label, onClose, art });
