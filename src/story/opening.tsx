import { showStory } from '../page/story-modal';
import { changed } from '../record/changed';
import { state } from '../record/state';
import { type OpeningPaper, STORY_ARCS, type StoryArc } from './arcs.table';
import { openGuide } from './guide';
import { curArc } from './quest-list';
import './opening.css';

/** The story of the present game's origin, if it has one. */
export const storyArc = (): StoryArc | undefined => (state ? STORY_ARCS[state.bg] : undefined);

/** Tells a new game's opening chapter, then teaches the trade. */
export function showStoryOpening(): void {
  const intro = storyArc()?.intro;
  if (!intro) return;
  const { title, text, photo, paper } = intro;
  showStory({
    title,
    body: text,
    // The first leaf of the family album.
    art: photo ?? curArc()?.[0]?.photo,
    old: !!paper,
    scrap: paper && <Paper {...paper} />,
    label: '记住了，这就开干！',
    onClose: () => {
      if (state?.story) state.story.introShown = true;
      changed();
      openGuide();
    },
  });
}

const Paper = ({ head, lines, seal }: OpeningPaper) => (
  <div class="opening-paper">
    <div>
      <strong>{head}</strong>
      {lines.map((line) => (
        <p key={line}>{line}</p>
      ))}
      <span class="chop">{seal}</span>
    </div>
  </div>
);
