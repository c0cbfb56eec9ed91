import { isRealWorld } from '../money/realworld';
import { showStoryModal } from '../page/story-modal';
import { changed } from '../record/changed';
import { state } from '../record/state';
import { STORY_ARCS, type StoryArc } from './arcs.table';
import { openGuide } from './guide';

/** The story of the current game's origin, if it has one. */
export const storyArc = (): StoryArc | undefined => (state ? STORY_ARCS[state.bg] : undefined);

/** Shows a new game's opening chapter, then the tutorial. */
export function showStoryOpening(): void {
  const intro = storyArc()?.intro;
  if (!intro) return;
  const told = () => {
    if (state?.story) state.story.introShown = true;
    changed();
    openGuide();
  };
  const street = isRealWorld() ? 'assets/rw_street.webp' : undefined;
  showStoryModal(intro.title, intro.text, '记住了，这就开干！', told, street);
}
