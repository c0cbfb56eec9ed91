// All texts and tables of the story; see `book.ts`.
export { STORY_BEATS } from './beats.table';
export { ENDINGS, FINAL_SENTENCE } from './endings.table';
export { FOLLOWUP_STORIES } from './followups.table';
export { JADE_PRAISE } from './praise.table';
export { PRISON_EVENTS } from './prison-events.table';
export { STORY_FAIL_ENDINGS, STORY_QUESTS } from './quests.table';
