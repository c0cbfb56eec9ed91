/**
 * The path of the thumbnail that lists show for an item or a person. Other pictures have none: their path is returned
 * unchanged.
 */
export function thumbOf(path: string): string;
export function thumbOf<T>(path: T): T;
export function thumbOf(path: unknown): unknown {
  if (typeof path !== 'string' || path.includes('thumb/')) return path;
  return path.replace(
    /^assets\/((?:art|relic|contact|cust|priv|rw|db_rival)_.+)\.(?:png|jpe?g|webp)$/i,
    'assets/thumb/$1.webp',
  );
}

/** `src` and `onError` of an <img>: loads the lighter WebP copy of a picture, if it has one, else the original. */
export const lightImageProps = (path: string) => ({
  src: path.replace(/^assets\/((?:bg|tool)_.+)\.png$/, 'assets/light/$1.webp'),
  onError: ({ currentTarget: image }: { currentTarget: HTMLImageElement }) => {
    if (image.getAttribute('src') !== path) image.src = path;
  },
});
