/** The type faces of the running game; the build cuts them. Each code is told as its step from the one before. */
declare module 'virtual:type-faces' {
  export type Faces = readonly (readonly [family: string, weight: number, address: string, steps: string])[];
  const faces: Faces;
  export default faces;
  /** With the rarest letters. */
  export const strays: Faces;
  /** What the game writes and the brush can't. */
  export const unwritten: string;
}
