/** The type faces of the running game; the build cuts them. */
declare module 'virtual:type-faces' {
  const faces: readonly (readonly [family: string, weight: number, address: string, codes: string])[];
  export default faces;
}
