type Colour = readonly [red: number, green: number, blue: number];

/** The two colours that each type of skin is mixed from, from 0 to 1. */
export const STONE_SKINS: readonly (readonly [Colour, Colour])[] = [
  // yellow sand, black sand, grey-white salt sand, red rust, waxy grey-green
  [
    [0.56, 0.46, 0.3],
    [0.8, 0.68, 0.44],
  ],
  [
    [0.13, 0.12, 0.11],
    [0.32, 0.29, 0.24],
  ],
  [
    [0.64, 0.62, 0.57],
    [0.84, 0.82, 0.76],
  ],
  [
    [0.56, 0.3, 0.2],
    [0.8, 0.46, 0.32],
  ],
  [
    [0.42, 0.48, 0.42],
    [0.6, 0.66, 0.58],
  ],
];

/** Colour of the jade by grade, from 0 to 255. */
export const JADE_MEAT: readonly Colour[] = [
  [120, 120, 108],
  [150, 172, 140],
  [200, 212, 190],
  [150, 225, 236],
  [226, 248, 247],
  [20, 140, 70],
];

/** Target colour of colourless ice and glass jade (冰种, 玻璃种), and its share in the mix with the jade's own colour. */
export const CLEAR_DYE: readonly [Colour, number] = [[0.6, 0.68, 0.57], 0.94];
