// Starts the features in their order: the only file that knows them all.
export {};
