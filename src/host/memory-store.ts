/** In-memory replacement for localStorage. */
export class MemoryStore {
  protected readonly texts = new Map<string, string>();

  get length(): number {
    return this.texts.size;
  }

  key(n: number): string | null {
    return [...this.texts.keys()][n] ?? null;
  }

  getItem(key: string): string | null {
    return this.texts.get(String(key)) ?? null;
  }

  setItem(key: string, text: string): void {
    this.texts.set(String(key), String(text));
  }

  removeItem(key: string): void {
    this.texts.delete(String(key));
  }

  clear(): void {
    this.texts.clear();
  }
}
