import { guard } from '../core/guard';
import { checkStory } from '../story/beats';
import { checkEndings } from '../story/endings';
import { checkStoryQuests } from '../story/quests';

/** Looks, after anything the player did, whether a story beat, an ending or a quest has come. */
export function progressChecks(): void {
  guard('进展检查', () => {
    checkStory();
    checkEndings();
    checkStoryQuests();
  });
}
