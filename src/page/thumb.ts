/**
 * The small picture that lists show in place of an object's or a person's full one. Other pictures have none and
 * come back as they are.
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

/** What asks for a picture: first for the lighter one beside it, where there is one, and for itself when that is missing. */
export const lightImageProps = (path: string) => ({
  src: path.replace(/^assets\/((?:bg|tool)_.+)\.png$/, 'assets/light/$1.webp'),
  onError: ({ currentTarget: image }: { currentTarget: HTMLImageElement }) => {
    if (image.getAttribute('src') !== path) image.src = path;
  },
});
