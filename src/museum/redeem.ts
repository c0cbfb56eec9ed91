/** The redeem-code dialog, once it is there: `open(code)` shows it with the code filled in. */
export const redeemDialog: { open?: (code?: string) => void } = {};
