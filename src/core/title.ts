/** The game's name, wherever the player reads it. */
export const GAME_TITLE = '琅嬛浮世';

/** The version as the title page shows it. */
export const GAME_VERSION = 'v3.0.19';
