/** The ways into the live room and back to the management screen; the frame knows them. */
export const liveWays = { enter(): void {}, leave(): void {} };
