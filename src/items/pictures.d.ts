/** The WebP pictures in "assets/" that ship with the game. The build generates the list. */
declare module 'virtual:webp-pictures' {
  const pictures: readonly string[];
  export default pictures;
}
