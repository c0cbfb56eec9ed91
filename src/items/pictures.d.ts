/** The WebP pictures below "assets/" that the game ships; the build lists them. */
declare module 'virtual:webp-pictures' {
  const pictures: readonly string[];
  export default pictures;
}
