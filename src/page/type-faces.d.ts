/** The game's fonts, subset by the build. `steps` lists their code points, each as the difference to the one before. */
declare module 'virtual:type-faces' {
  export type Faces = readonly (readonly [family: string, weight: number, address: string, steps: string])[];
  const faces: Faces;
  export default faces;
  /** The files with the rarest characters. */
  export const strays: Faces;
  /** Characters that the game uses and the brush font lacks. */
  export const unwritten: string;
}
