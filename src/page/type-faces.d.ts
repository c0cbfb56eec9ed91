/** The type faces of the running game; the build cuts them. Each code is told as its step from the one before. */
declare module 'virtual:type-faces' {
  const faces: readonly (readonly [family: string, weight: number, address: string, steps: string])[];
  export default faces;
}
