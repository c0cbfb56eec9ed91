// Everything that the story tells and shows, in one part.
export { STORY_BEATS } from './beats.table';
export { showEnding } from './EndingScreen';
export { ENDINGS, FINAL_SENTENCE } from './endings.table';
export { FOLLOWUP_STORIES } from './followups.table';
export { drawJail } from './PrisonScreen';
export { PRISON_EVENTS } from './prison-events.table';
export { openQuestPanel } from './QuestPanel';
export { showStoryAutoOk, showStoryWarn, tellOutro } from './quest-notices';
export { STORY_FAIL_ENDINGS, STORY_QUESTS } from './quests.table';
export { showJadePraise, showStoryFollowup } from './visits';
