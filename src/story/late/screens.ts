// All screens of the story; see `stage` in `book.ts`.
export { showEnding } from './EndingScreen';
export { drawJail } from './PrisonScreen';
export { openQuestPanel, renderQuests } from './QuestPanel';
export { showStoryAutoOk, showStoryWarn, tellOutro } from './quest-notices';
export { showJadePraise, showStoryFollowup } from './visits';
