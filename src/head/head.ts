// Runs in the page's head before anything else. What it imports must import nothing of the game.
export {};
